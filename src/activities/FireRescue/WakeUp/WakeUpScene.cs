namespace Mobbi.FireRescue;

/// <summary>A fire station at night, cut open.</summary>
sealed class WakeUpScene : SubScene
{
    protected override void Build() { }
}
