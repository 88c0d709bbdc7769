namespace Mobbi;

/// <summary>
/// Display of collectables: the current one, and the row of slots for those that have been collected. Animated by <see
/// cref="CollectableObject"/>.
/// </summary>
public sealed class Collectables
{
    /// <summary>
    /// Animator of the collectable, with the triggers "RevealCollectable", "TapObject", "HideObject", "StaticIdle" and "InactiveIdle".
    /// </summary>
    public Animator ObjectAnimator = null!;

    /// <summary>Canvas that contains the current collectable, the row of collectables and the celebration.</summary>
    public SceneObject CollectableObjectCanvas = null!;

    /// <summary>Current collectable, which appears in the middle of the screen and then flies to the row of collectables.</summary>
    public Transform CollectableObjectContainer = null!;

    /// <summary>Layout group of the slots for collectables.</summary>
    public UiRect CollectionPositionLayoutGroup = null!;

    /// <summary>Particle effect that is shown together with the current collectable.</summary>
    public ParticleSystem ParticleGroup = null!;

    /// <summary>Scale of a collectable while it disappears, over normalised time (0 to 1).</summary>
    public KeyframeCurve DisappearCurve = new((0, 1), (1, 0));

    /// <summary>Slots for collectables, in the order in which they are filled.</summary>
    public Transform[] CollectionPositions = [];

    /// <summary>Collectables in the row, one for each slot.</summary>
    public Transform[] CollectedObjects = [];

    public ParticleSystem[] CollectedObjectsParticles = [];

    /// <summary>Returns the first animation clip of the collectable whose name or state name contains the text, or null.</summary>
    public Clip? GetClipWithNameThatContains(string partialName)
    {
        foreach (var layer in ObjectAnimator.Controller.Layers)
            foreach (var state in layer.States)
                if (state.Clip.Name.Contains(partialName) || state.Name.Contains(partialName)) return state.Clip;
        return null;
    }
}
