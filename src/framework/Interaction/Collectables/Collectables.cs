namespace Mobbi;

/// <summary>
/// Displays the current collectable, and a row of slots for those already collected. Animated by <see cref="CollectableObject"/>.
/// </summary>
public sealed class Collectables
{
    /// <summary>
    /// Animator of the current collectable, with the triggers "RevealCollectable", "TapObject", "HideObject", "StaticIdle" and
    /// "InactiveIdle".
    /// </summary>
    public Animator ObjectAnimator = null!;

    /// <summary>Canvas for the current collectable, the row of collected ones and the celebration.</summary>
    public SceneObject CollectableObjectCanvas = null!;

    /// <summary>Current collectable. It appears in the middle of the screen, and then flies to its slot in the row.</summary>
    public Transform CollectableObjectContainer = null!;

    /// <summary>Layout group of the slots in the row of collectables.</summary>
    public UiRect CollectionPositionLayoutGroup = null!;

    /// <summary>Particle effect shown together with the current collectable.</summary>
    public ParticleSystem ParticleGroup = null!;

    /// <summary>Scale of a collectable while it disappears, over the progress of the animation from 0 to 1.</summary>
    public KeyframeCurve DisappearCurve = new((0, 1), (1, 0));

    /// <summary>Slots in the row of collectables, in the order in which they are filled.</summary>
    public Transform[] CollectionPositions = [];

    /// <summary>Collectables in the row, one per slot. Each is shown when its slot is filled.</summary>
    public Transform[] CollectedObjects = [];

    public ParticleSystem[] CollectedObjectsParticles = [];

    /// <summary>
    /// Returns the collectable's first animation clip whose name or state name contains the given text, or null if there is none.
    /// </summary>
    public Clip? GetClipWithNameThatContains(string partialName)
    {
        foreach (var layer in ObjectAnimator.Controller.Layers)
            foreach (var state in layer.States)
                if (state.Clip.Name.Contains(partialName) || state.Name.Contains(partialName)) return state.Clip;
        return null;
    }
}
