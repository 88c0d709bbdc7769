namespace Mobbi.SoundsOfSummer;

/// <summary>Reef scene controller. The player repeats the notes that sea creatures sing.</summary>
public sealed class SceneController_UNDE : AbstractSceneController<SceneController_UNDE>
{
    public SequenceManager_UNDE sequenceManager = null!;

    /// <summary>Canvas with the progress row of note icons.</summary>
    public SceneObject canvas = null!;

    public TreasureChest_UNDE treasureChest = null!;
    public MaleDiver_UNDE diver = null!;

    protected override void Prepare()
    {
        sequenceManager.ResetAllHighlights();
        sequenceManager.PlaceCreatures();
    }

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

    /// <summary>Opens the treasure chest, and returns how long it stays open, in seconds.</summary>
    public float Celebrate() => treasureChest.OpenChest();

    /// <summary>
    /// Makes the diver swim back to his place if a new sea creature hides him. Called when the creature has finished swimming in.
    /// </summary>
    public void CreatureFinishedMovement() => diver.IfNotVisibleSwimToPosition();
}
