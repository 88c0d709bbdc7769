namespace Toybox.Examples;

/// <summary>Is heard whenever it is switched on.</summary>
public sealed class Plop : Component
{
    public string sound = "bubble_pop";

    protected override void OnEnabled() => Sound.Play(sound, Transform);
}
