namespace Mobbi.FireRescue;

/// <summary>The row of the places. Each brings its own ground, light and camera.</summary>
sealed class FireRescueScene : ActivityScene
{
    protected override void Build() { }
}
