namespace Mobbi.FamilyCamping;

/// <summary>Splashes where a toy's body is whenever its movement says so.</summary>
public sealed class SplashAnimationEvent : Component, IClipListener
{
    public const string Mark = "SpawnSplash";

    public void SpawnSplash() => CanoeAdventureController.Instance!.SpawnSplash(this.The(Joint.Root).Position, 1);

    void IClipListener.OnClipMark(string name)
    {
        if (name == Mark) SpawnSplash();
    }
}
