namespace Mobbi;

/// <summary>Plays the sounds of animation states, but only while the player is in the object's sub-scene.</summary>
public class MobbiAnimationStateSounds : StateSounds
{
    protected override bool CanPlay => AllowSoundsToPlay(Object);

    /// <summary>Whether an object may play sounds. False if its sub-scene is loaded but not active.</summary>
    public static bool AllowSoundsToPlay(SceneObject sceneObject) =>
        TransitionSystem.Instance.AliveOrNull()?.IsInTheActiveScene(sceneObject) ?? true;
}
