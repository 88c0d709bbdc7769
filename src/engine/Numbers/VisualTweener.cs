namespace Toybox;

/// <summary>
/// Sways a thing for the eye alone, from the end of one frame to the beginning of the next. All who play find it at rest, so nothing is
/// left of a knock, however many come at once and whatever else moves the thing.
/// </summary>
sealed class VisualTweener(Transform thing, float seconds, Action<Transform, float> sway) : Tweener(thing, seconds, Ease.Linear)
{
    // Units: whoever sets a place in the world may miss one in his parent by as much.
    const float Untouched = 1e-3f;

    static readonly List<VisualTweener> swaying = [];
    static bool isSeen;

    readonly Transform thing = thing;
    readonly Action<Transform, float> sway = sway;
    float share;
    bool isSwaying;
    (Vector3 Place, Quaternion Turn, Vector3 Size) rest, seen;

    (Vector3 Place, Quaternion Turn, Vector3 Size) Pose => (thing.LocalPosition, thing.LocalRotation, thing.LocalScale);

    /// <returns>False if they are shown already.</returns>
    internal static bool ShowAll()
    {
        if (isSeen) return false;
        swaying.RemoveAll(static knock => !(knock.isSwaying = knock.IsAlive && knock.Target.IsAlive()));
        for (int i = 0; i < swaying.Count; i++) swaying[i].Sway(IsOverruled(i));
        return isSeen = true;
    }

    internal static void HideAll()
    {
        if (isSeen)
            for (int i = swaying.Count - 1; i >= 0; i--) swaying[i].Rest();
        isSeen = false;
    }

    internal static void Reset()
    {
        swaying.Clear();
        isSeen = false;
    }

    internal override void Show(float share)
    {
        this.share = share;
        if (isSwaying) return;
        isSwaying = true;
        swaying.Add(this);
    }

    // Of knocks of one kind the latest is seen: all together would throw the thing out of the picture.
    static bool IsOverruled(int knock)
    {
        for (int i = knock + 1; i < swaying.Count; i++)
            if (swaying[i].thing == swaying[knock].thing && swaying[i].sway.Method == swaying[knock].sway.Method) return true;
        return false;
    }

    void Sway(bool isOverruled)
    {
        rest = Pose;
        if (!isOverruled) sway(thing, share);
        seen = Pose;
    }

    // What somebody has set between two frames stays, each axis by itself: whoever has only driven on would else keep the sway.
    void Rest()
    {
        var (place, turn, size) = Pose;
        thing.SetLocal(Without(place, seen.Place, rest.Place), turn == seen.Turn ? rest.Turn : turn,
            size == seen.Size ? rest.Size : size);
    }

    static Vector3 Without(Vector3 now, Vector3 seen, Vector3 rest)
    {
        return new(Axis(now.X, seen.X, rest.X), Axis(now.Y, seen.Y, rest.Y), Axis(now.Z, seen.Z, rest.Z));

        static float Axis(float now, float seen, float rest) => MathF.Abs(now - seen) < Untouched ? rest : now;
    }
}
