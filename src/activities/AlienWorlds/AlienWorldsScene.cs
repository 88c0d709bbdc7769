namespace Mobbi.SpaceShuttle;

/// <summary>Only the buttons: each place is a world of its own.</summary>
sealed class AlienWorldsScene : ActivityScene
{
    protected override void Build() { }
}
