namespace Mobbi;

/// <summary>Gives movements their sounds, as long as the child is in its sub-scene.</summary>
public class MobbiAnimationStateSounds : StateSounds
{
    protected override bool CanPlay => AllowSoundsToPlay(Object);

    /// <summary>Sub-scenes that are loaded but not shown stay silent.</summary>
    public static bool AllowSoundsToPlay(SceneObject sceneObject) =>
        TransitionSystem.Instance.OrNull()?.IsInTheActiveScene(sceneObject) ?? true;
}
