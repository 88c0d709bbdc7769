namespace Mobbi;

/// <summary>What a <see cref="CollectableObject"/> shows: its scene brings all of it along.</summary>
public sealed class Collectables
{
    /// <summary>
    /// Moves the reward. It answers to the triggers "RevealCollectable", "TapObject", "HideObject", "StaticIdle" and "InactiveIdle".
    /// </summary>
    public Animator ObjectAnimator = null!;

    /// <summary>Holds the row, the reward and the celebration.</summary>
    public SceneObject CollectableObjectCanvas = null!;

    /// <summary>The reward: it appears in the middle and flies to the row.</summary>
    public Transform CollectableObjectContainer = null!;

    /// <summary>Sets the slots side by side.</summary>
    public UiRect CollectionPositionLayoutGroup = null!;

    /// <summary>Shown with the reward.</summary>
    public ParticleSystem ParticleGroup = null!;

    /// <summary>How large something that vanishes is, from 0 to 1 of its time.</summary>
    public KeyCurve DisappearCurve = new((0, 1), (1, 0));

    /// <summary>The slots of the row.</summary>
    public Transform[] CollectionPositions = [];

    /// <summary>What fills them, one for each.</summary>
    public Transform[] CollectedObjects = [];

    public ParticleSystem[] CollectedObjectsParticles = [];

    /// <summary>The first movement with a name, or for a state with a name, that contains the text.</summary>
    public Clip? GetClipWithNameThatContains(string partialName)
    {
        foreach (var layer in ObjectAnimator.Controller.Layers)
            foreach (var state in layer.States)
                if (state.Clip.Name.Contains(partialName) || state.Name.Contains(partialName)) return state.Clip;
        return null;
    }
}
