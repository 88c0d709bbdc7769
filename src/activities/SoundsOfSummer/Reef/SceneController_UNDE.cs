namespace Mobbi.SoundsOfSummer;

/// <summary>Controller of the reef scene, where the player repeats the singing of sea creatures.</summary>
public sealed class SceneController_UNDE : AbstractSceneController<SceneController_UNDE>
{
    public SequenceManager_UNDE sequenceManager = null!;

    /// <summary>Canvas with the progress row, which shows an icon for each note of the sequence.</summary>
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

    /// <summary>Opens the treasure chest. Returns how long it stays open, in seconds.</summary>
    public float Celebrate() => treasureChest.OpenChest();

    /// <summary>Moves the diver if a sea creature covers him. Called when a creature has joined.</summary>
    public void CreatureFinishedMovement() => diver.IfNotVisibleSwimToPosition();
}
