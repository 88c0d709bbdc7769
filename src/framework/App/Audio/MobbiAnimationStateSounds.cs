namespace Mobbi;

/// <summary>Plays the sounds of animation states while the player is in the sub-scene of its object.</summary>
public class MobbiAnimationStateSounds : StateSounds
{
    protected override bool CanPlay => AllowSoundsToPlay(Object);

    /// <summary>Whether an object may play sounds. False if the object belongs to a sub-scene that is loaded but not active.</summary>
    public static bool AllowSoundsToPlay(SceneObject sceneObject) =>
        TransitionSystem.Instance.AliveOrNull()?.IsInTheActiveScene(sceneObject) ?? true;
}
