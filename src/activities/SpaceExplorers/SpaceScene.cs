namespace Mobbi.SpaceExplorers;

/// <summary>Only the buttons: each place brings its own sky.</summary>
sealed class SpaceScene : ActivityScene
{
    protected override void Build() { }
}
