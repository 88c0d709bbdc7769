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
    /// <param name="position">How high and how deep; by default as the mark is.</param>
    public static void PlaceLeft(Transform mark, float beyond, Vector3? position = null) => Put(mark, beyond, position, isRight: false);

    /// <inheritdoc cref="PlaceLeft"/>
    public static void PlaceRight(Transform mark, float beyond, Vector3? position = null) => Put(mark, beyond, position, isRight: true);

    static void Put(Transform mark, float beyond, Vector3? position, bool isRight)
    {
        var it = mark.Object.GetOrAdd<OffscreenMarker>();
        (it.place, it.beyond, it.isRight) = (position ?? mark.Position, beyond, isRight);
        mark.Position = it.FindPlace();
    }

    protected override void OnEnabled() => Screen.Resized += ComeAlong;

    protected override void OnDisabled() => Screen.Resized -= ComeAlong;

    // The camera has to step back first.
    protected override void OnLateUpdate()
    {
        if (!isStale) return;
        isStale = false;
        var offset = FindPlace() - Transform.Position;
        foreach (var repositionable in Object.Scene.FindAll<IRepositionable>())
            if (Vector3.Distance(repositionable.Transform.Position, Transform.Position) < Near) repositionable.Transform.Position += offset;
        Transform.Position += offset;
    }

    void ComeAlong() => isStale = true;

    Vector3 FindPlace()
    {
        var camera = Camera.Of(this);
        return isRight ? camera.RightEdge(place, beyond) : camera.LeftEdge(place, beyond);
    }
}
