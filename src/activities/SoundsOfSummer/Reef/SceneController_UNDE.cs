namespace Mobbi.SoundsOfSummer;

/// <summary>The reef: who sings, what that opens, and who dives by.</summary>
public sealed class SceneController_UNDE : AbstractSceneController<SceneController_UNDE>
{
    public SequenceManager_UNDE sequenceManager = null!;

    /// <summary>Holds the dots.</summary>
    public SceneObject canvas = null!;

    public TreasureChest_UNDE treasureChest = null!;
    public MaleDiver_UNDE diver = null!;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        canvas.IsActive = true;
        sequenceManager.StartNewSequence();
        diver.IfNotVisibleSwimToPosition();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        canvas.IsActive = false;
        sequenceManager.Stop();
    }

    public override void HandleTimeOut() => sequenceManager.WobbleNextCreature();

    /// <summary>The seconds for which the chest is open.</summary>
    public float Celebrate() => treasureChest.OpenChest();

    public void CreatureFinishedMovement() => diver.IfNotVisibleSwimToPosition();

    protected override void Prepare()
    {
        sequenceManager.ResetAllHighlights();
        sequenceManager.PlaceSingers();
    }
}
