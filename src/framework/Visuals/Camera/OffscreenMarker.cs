namespace Mobbi;

/// <summary>
/// A mark beside the picture, where people come from and go to. It stays beside it when the window changes its shape, and whoever waits
/// there goes along.
/// </summary>
public sealed class OffscreenMarker : Component
{
    const float Near = .1f;

    Vector3 place;
    float beyond;
    bool isRight, isStale;

    /// <param name="beyond">Units from the edge of the picture.</param>
    /// <param name="at">How high and how deep; by default as the mark is.</param>
    public static void PlaceLeft(Transform mark, float beyond, Vector3? at = null) => Put(mark, beyond, at, isRight: false);

    /// <inheritdoc cref="PlaceLeft"/>
    public static void PlaceRight(Transform mark, float beyond, Vector3? at = null) => Put(mark, beyond, at, isRight: true);

    static void Put(Transform mark, float beyond, Vector3? at, bool isRight)
    {
        var it = mark.Object.GetOrAdd<OffscreenMarker>();
        (it.place, it.beyond, it.isRight) = (at ?? mark.Position, beyond, isRight);
        mark.Position = it.FindPlace();
    }

    protected override void OnEnabled() => Screen.Resized += ComeAlong;

    protected override void OnDisabled() => Screen.Resized -= ComeAlong;

    // The camera has to step back first.
    protected override void OnLateUpdate()
    {
        if (!isStale) return;
        isStale = false;
        var way = FindPlace() - Transform.Position;
        foreach (var one in Object.Scene.FindAll<IRepositionable>())
            if (Vector3.Distance(one.Transform.Position, Transform.Position) < Near) one.Transform.Position += way;
        Transform.Position += way;
    }

    void ComeAlong() => isStale = true;

    Vector3 FindPlace()
    {
        var eye = Camera.Of(this);
        return isRight ? eye.RightEdge(place, beyond) : eye.LeftEdge(place, beyond);
    }
}
