namespace Mobbi.Treehouse;

/// <summary>
/// Controls the squirrel hunt. The squirrel hops to another hiding place whenever a figure comes near. When there is no free hiding place
/// left, it disappears and the figures celebrate.
/// </summary>
public sealed class SquirrelHunt : Component
{
    /// <summary>Maximum squared distance from a hiding place for the squirrel to count as being there, in square units.</summary>
    const float MaxSquaredSittingDistance = .01f;

    public Squirrel_EATH squirrel = null!;

    /// <summary>Hiding places for the squirrel, where the player can also put figures.</summary>
    public List<AttachPoint> squirrelAttachPoints = [];

    public CelebrationConfetti confetti = null!;

    static SceneController_EATH Camp => SceneController_EATH.Instance;

    protected override void OnStarted()
    {
        squirrel.SitAt(squirrelAttachPoints[0]);
        squirrel.OnSquirrelCollision += _ => HandleSquirrelCollision();
        squirrel.OnTap += _ =>
        {
            PlaySquirrelCall();
            squirrel.Wobble();
        };
        foreach (var attachPoint in squirrelAttachPoints)
        {
            attachPoint.OnItemAttached += HandleAttached;
            attachPoint.OnItemDetached += HandleDetached;
        }
    }

    public void HandleTransitionInComplete() => confetti.HandleOnTransitionComplete();

    void HandleSquirrelCollision()
    {
        squirrel.CancelDrag();
        PlaySquirrelCall();
        if (squirrelAttachPoints.FindLast(IsFree) is { } freeSpot) HopTo(freeSpot);
        else WinHunt();
    }

    void PlaySquirrelCall() => Sound.PlayIfIdle(SFX.th_mobbi_squirrel_call, squirrel.Transform);

    bool IsFree(AttachPoint spot)
    {
        if (!spot.IsAvailable || IsSquirrelAt(spot)) return false;
        return !Camp.figs.Exists(figure => Vector3.Distance(figure.Transform.Position, spot.Transform.Position) < squirrel.reach.X);
    }

    bool IsSquirrelAt(AttachPoint spot) =>
        Vector3.DistanceSquared(spot.Transform.Position, squirrel.Transform.Position) <= MaxSquaredSittingDistance;

    void HopTo(AttachPoint spot)
    {
        Sound.PlayIfIdle(SFX.default_jump, squirrel.Transform);
        squirrel.SitAt(spot);
        squirrel.Wobble();
    }

    /// <summary>Makes the squirrel disappear and starts the celebration. Called when the squirrel has no free hiding place left.</summary>
    void WinHunt()
    {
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
        // Handles a figure that was already above the hiding place when the squirrel arrived, and has not startled it yet.
        if (squirrel.Object.IsActive && IsSquirrelAt(attachPoint)) HandleSquirrelCollision();
    }

    void HandleDetached(IAttachable item, AttachPoint attachPoint)
    {
        if (squirrel.Object.IsActive) return;
        squirrel.SitAt(attachPoint);
        squirrel.Object.IsActive = true;
        PlaySquirrelCall();
    }
}
