namespace Mobbi.FamilyCamping;

/// <summary>Spawns a splash at the position of the animated body when an animation clip raises the event <see cref="EventName"/>.</summary>
public sealed class SplashAnimationEvent : Component, IClipEventListener
{
    public const string EventName = "SpawnSplash";

    public void SpawnSplash() => CanoeAdventureController.Instance!.SpawnSplash(this.Require(Joint.Root).Position, size: 1);

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == EventName) SpawnSplash();
    }
}
