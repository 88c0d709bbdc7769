namespace Mobbi.CreativeBuilding;

/// <summary>
/// Those who live on a page. They fold away with it, unless a finger has them or they stand on another: then they come back as soon as
/// their own lies open.
/// </summary>
public sealed class PageFolk : Component
{
    /// <summary>Units to the side at which the view has arrived.</summary>
    const float Near = .1f;

    /// <summary>Units from the middle of a perch at which somebody is hidden in it, and at which he is beside it.</summary>
    const float Within = .75f, Beside = 1.5f;

    static readonly Wait pause = Wait.Seconds(1);

    public Transform view = null!;

    readonly List<Animal> folk = [];
    readonly List<Transform> perches = [];

    public void Add(Animal somebody)
    {
        folk.Add(somebody);
        perches.Add(somebody.Transform.Parent!);
    }

    public void FoldAway()
    {
        for (int i = 0; i < folk.Count; i++)
            if (folk[i] is { Seat: null, Transform: { Parent: null } place } one && one.CanWalk()
                && MathF.Abs(place.Position.X - Transform.Position.X) < FreeBuildLevelTransition.transitionDistance / 2f)
                place.Parent = perches[i];
    }

    protected override void OnStarted() => Run(KeepInSight());

    // A page that folds would take him out of the hand, and throw him far off.
    protected override void OnUpdate()
    {
        for (int i = 0; i < folk.Count; i++)
            if (folk[i].IsDragged && folk[i].Transform.Parent == perches[i]) folk[i].Transform.Parent = null;
    }

    IEnumerator<Wait> KeepInSight()
    {
        while (true)
        {
            yield return pause;
            if (Camera.Main is not { } eye) continue;
            float away = view.Position.X - Transform.Position.X;
            if (MathF.Abs(away) < Near) Sitters.CallBack(folk, eye, Screen.Width);
            if (MathF.Abs(MathF.IEEERemainder(away, FreeBuildLevelTransition.transitionDistance)) < Near) LeavePerches(eye);
        }
    }

    // Whoever was let go over a perch of the open page, even a guest, stands in it. He comes out towards what is built.
    void LeavePerches(Camera eye)
    {
        foreach (var one in folk)
        {
            if (one is not { Seat: null, Transform.Parent: null } || !one.CanWalk() || one.Motions.IsUnderWay) continue;
            var place = one.Transform.Position;
            float aside = place.X - view.Position.X, side = MathF.Sign(aside), perch = side * PuzzleScene.PerchAside;
            if (MathF.Abs(aside - perch) < Within)
                one.Motions.GoTo(place.Add(x: perch - side * Beside - aside), () => one.Motions.TurnTo(eye.Transform.Position));
        }
    }
}
