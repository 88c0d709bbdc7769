namespace Mobbi;

/// <summary>Plays the sounds of animation states while the player is in its sub-scene.</summary>
public class MobbiAnimationStateSounds : StateSounds
{
    protected override bool CanPlay => AllowSoundsToPlay(Object);

    /// <summary>Whether an object may play sounds. False in sub-scenes that are loaded, but not the active one.</summary>
    public static bool AllowSoundsToPlay(SceneObject sceneObject) =>
        TransitionSystem.Instance.AliveOrNull()?.IsInTheActiveScene(sceneObject) ?? true;
}
