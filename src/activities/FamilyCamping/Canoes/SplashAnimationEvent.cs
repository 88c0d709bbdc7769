namespace Mobbi.FamilyCamping;

/// <summary>Splashes where a toy's body is whenever its movement says so.</summary>
public sealed class SplashAnimationEvent : Component, IClipEventListener
{
    public const string EventName = "SpawnSplash";

    public void SpawnSplash() => CanoeAdventureController.Instance!.SpawnSplash(this.Require(Joint.Root).Position, 1);

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == EventName) SpawnSplash();
    }
}
