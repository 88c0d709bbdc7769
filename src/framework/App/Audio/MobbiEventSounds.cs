namespace Mobbi;

/// <summary>Plays sounds in response to events while the player is in the sub-scene of its object.</summary>
public class MobbiEventSounds : EventSounds
{
    protected override bool CanPlay => MobbiAnimationStateSounds.AllowSoundsToPlay(Object);
}
