namespace Mobbi.RescueAdventure;

/// <summary>The frame around the places; each brings its own light and sounds.</summary>
sealed class RescueAdventureScene : ActivityScene
{
    protected override void Build() { }
}
