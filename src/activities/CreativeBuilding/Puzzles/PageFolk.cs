namespace Mobbi.CreativeBuilding;

/// <summary>
/// Those who live on a page. They fold away with it, unless a finger has them or they stand on another: then they come back as soon as
/// their own lies open.
/// </summary>
public sealed class PageFolk : Component
{
    /// <summary>Units to the side at which the view has arrived.</summary>
    const float Near = .1f;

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

    protected override void OnStarted() => Run(CallBack());

    // A page that folds would take him out of the hand, and throw him far off.
    protected override void OnUpdate()
    {
        for (int i = 0; i < folk.Count; i++)
            if (folk[i].IsDragged && folk[i].Transform.Parent == perches[i]) folk[i].Transform.Parent = null;
    }

    IEnumerator<Wait> CallBack()
    {
        while (true)
        {
            yield return pause;
            if (Camera.Main is { } eye && MathF.Abs(view.Position.X - Transform.Position.X) < Near)
                Sitters.CallBack(folk, eye, Screen.Width);
        }
    }
}
