namespace Mobbi.AirplaneAdventures;

/// <summary>Only the buttons: each place brings its own world.</summary>
sealed class AirplaneAdventuresScene : ActivityScene
{
    protected override void Build() { }
}
