namespace Mobbi.BeeKeeping;

/// <summary>
/// Figure that watches the honey truck scene. If the player drops her in front of the shelf, where she would hide the jars, she hops back
/// to her spot behind it.
/// </summary>
public sealed class Ismera_HNEY : RoomTottle
{
    const float HopSeconds = .7f;
    const float HopHeight = 1.8f;

    /// <summary>X coordinates of the left and right ends of the shelf for honey jars.</summary>
    public (float Left, float Right) shelfRangeX;

    public Transform home = null!;

    bool IsInFrontOfShelf =>
        Transform.Position.Z < home.Position.Z && Transform.Position.X > shelfRangeX.Left && Transform.Position.X < shelfRangeX.Right;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool isIdle = IsIdle && !IsBusy && !IsDragging;
        if (isIdle && IsInFrontOfShelf) StartTask(HopToHome);
    }

    IEnumerator<Wait> HopToHome(FigureTask task)
    {
        yield return task.HopTo(() => home, HopSeconds, HopHeight);
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
    }
}
