namespace Mobbi;

/// <summary>
/// A mark beside the picture, where people come from and go to. It stays beside it when the window changes its shape, and whoever waits
/// there goes along.
/// </summary>
public sealed class OffscreenMarker : Component
{
    const float SamePlaceDistance = .1f;

    Vector3 place;
    float distanceBeyond;
    bool isRight;
    bool isStale;

    /// <param name="beyond">Units from the edge of the picture.</param>
    /// <param name="position">How high and how deep; by default as the mark is.</param>
    public static void PlaceLeft(Transform mark, float beyond, Vector3? position = null) => Place(mark, beyond, position, isRight: false);

    /// <inheritdoc cref="PlaceLeft"/>
    public static void PlaceRight(Transform mark, float beyond, Vector3? position = null) => Place(mark, beyond, position, isRight: true);

    static void Place(Transform mark, float beyond, Vector3? position, bool isRight)
    {
        var it = mark.Object.GetOrAdd<OffscreenMarker>();
        it.place = position ?? mark.Position;
        it.distanceBeyond = beyond;
        it.isRight = isRight;
        mark.Position = it.FindPlace();
    }

    protected override void OnEnabled() => Screen.Resized += MarkStale;

    protected override void OnDisabled() => Screen.Resized -= MarkStale;

    // The camera has to step back first.
    protected override void OnLateUpdate()
    {
        if (!isStale) return;
        isStale = false;
        var offset = FindPlace() - Transform.Position;
        foreach (var repositionable in Object.Scene.FindAll<IRepositionable>())
            if (Vector3.Distance(repositionable.Transform.Position,
                Transform.Position) < SamePlaceDistance) repositionable.Transform.Position += offset;
        Transform.Position += offset;
    }

    void MarkStale() => isStale = true;

    Vector3 FindPlace()
    {
        var camera = Camera.For(this);
        return isRight ? camera.RightEdge(place, distanceBeyond) : camera.LeftEdge(place, distanceBeyond);
    }
}
