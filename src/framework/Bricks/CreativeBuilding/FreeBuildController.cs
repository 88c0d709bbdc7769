namespace Mobbi.CreativeBuilding;

/// <summary>Leads from one model to the next.</summary>
public class FreeBuildController : Component
{
    public BuildBlueprint[] buildBlueprints = [];

    public static FreeBuildController? Instance { get; private set; }

    public BuildBlueprint[] BuildBlueprints => buildBlueprints;

    /// <summary>How many models have been begun.</summary>
    public int CurrentLevel { get; set; }

    /// <summary>Begins the last model anew.</summary>
    public void ResetPuzzle() => CurrentLevel--;

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
    }
}
