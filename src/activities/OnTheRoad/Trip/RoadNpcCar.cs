namespace Mobbi.OnTheRoad;

/// <summary>Another family on the road. Now and then it crosses the picture, if it is its turn.</summary>
public sealed class RoadNpcCar : ScreenCrosser2022
{
    const float LeavingTime = 2;
    const float OffscreenMargin = 4;

    Coroutine? leaving;

    /// <summary>To be set by whoever hears <see cref="OnShouldCrossScreen"/>.</summary>
    public bool DoNotCross { get; set; }

    public bool IsInPlay { get; private set; } = true;

    public event Action<RoadNpcCar>? OnShouldCrossScreen;

    public void Enable(bool value)
    {
        IsInPlay = value;
        if (!value) Object.IsActive = false;
    }

    /// <summary>Makes way: off to the right, wherever it is. One that is away already is only told to stay there.</summary>
    /// <param name="fallsBack">Somebody is before it, and it stays behind him, off to the left.</param>
    public void LeaveScreen(Action? callback = null, bool fallsBack = false)
    {
        if (!Object.IsActive)
        {
            Enable(false);
            callback?.Invoke();
            return;
        }
        StopCoroutines();
        var camera = Camera.For(this);
        var from = Transform.Position;
        var to = fallsBack ? camera.LeftEdge(from, OffscreenMargin) : camera.RightEdge(from, OffscreenMargin);
        Over(ref leaving, LeavingTime, progress => Transform.Position = Vector3.Lerp(from, to, progress), () =>
        {
            Enable(false);
            callback?.Invoke();
        });
    }

    protected override bool ShouldCrossScreen()
    {
        OnShouldCrossScreen?.Invoke(this);
        return !DoNotCross && IsInPlay && base.ShouldCrossScreen();
    }
}
