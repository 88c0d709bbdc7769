namespace Mobbi.Treehouse;

/// <summary>
/// The squirrel hops from one of its spots to another as soon as somebody comes. Once somebody sits on each of them it is gone, and all
/// cheer, until a spot is free again.
/// </summary>
public sealed class SquirrelHunt : Component
{
    public Squirrel_EATH squirrel = null!;

    /// <summary>Figures can be put there too.</summary>
    public List<AttachPoint> squirrelAttachPoints = [];

    public CelebrationConfetti confetti = null!;

    static SceneController_EATH Camp => SceneController_EATH.Instance;

    protected override void OnStarted()
    {
        squirrel.SitAt(squirrelAttachPoints[0]);
        squirrel.OnSquirrelCollision += _ => HandleSquirrelCollision();
        squirrel.OnTap += _ =>
        {
            Call();
            squirrel.Wobble();
        };
        foreach (var attachPoint in squirrelAttachPoints)
        {
            attachPoint.OnItemAttached += HandleAttached;
            attachPoint.OnItemDetached += HandleDetached;
        }
    }

    void HandleSquirrelCollision()
    {
        squirrel.CancelDrag();
        Call();
        var free = squirrelAttachPoints.FindLast(attachPoint =>
            attachPoint.IsAvailable && Vector3.DistanceSquared(attachPoint.Transform.Position, squirrel.Transform.Position) > .01f
            && !Camp.figs.Exists(figure => Vector3.Distance(figure.Transform.Position, attachPoint.Transform.Position) < squirrel.reach.X));
        if (free is not null)
        {
            Sound.PlayIfIdle(SFX.default_jump, squirrel.Transform);
            squirrel.SitAt(free);
            squirrel.Wobble();
            return;
        }
        squirrel.Object.IsActive = false;
        foreach (var figure in Camp.figs) figure.WhenIdle(() => figure.Celebrate());
        confetti.RevealConfetti();
        if (!Camp.IsActiveScene) return;
        Sound.PlayIfIdle(SFX.mf_fireworks_mixed);
        Sound.PlayIfIdle(SFX.mf_kids_cheer);
    }

    void HandleAttached(IAttachable item, AttachPoint attachPoint)
    {
        if (item is Tottle_TH figure) figure.WhenIdle(() => figure.Laugh());
        // Whoever was held right above the spot when it came there has not startled it.
        if (squirrel.Object.IsActive && Vector3.DistanceSquared(attachPoint.Transform.Position, squirrel.Transform.Position) < .01f)
            HandleSquirrelCollision();
    }

    void HandleDetached(IAttachable item, AttachPoint attachPoint)
    {
        if (squirrel.Object.IsActive) return;
        squirrel.SitAt(attachPoint);
        squirrel.Object.IsActive = true;
        Call();
    }

    void Call() => Sound.PlayIfIdle(SFX.th_mobbi_squirrel_call, squirrel.Transform);
}
