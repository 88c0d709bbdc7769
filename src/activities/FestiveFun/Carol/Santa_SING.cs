using Mobbi.Tottle.States;

namespace Mobbi.FestiveFun;

/// <summary>Santa in front of the choir, who conducts the whole carol once when tapped.</summary>
public sealed class Santa_SING : Tottle_FE
{
    /// <summary>Particle effects that are visible while Santa conducts.</summary>
    public SceneObject[] playVFX = [];

    public void StartAnimation()
    {
        TrySetState(new ConductingState());
        foreach (var effect in playVFX) effect.IsActive = true;
    }

    public void StopAnimation()
    {
        TrySetState(new IdleState());
        foreach (var effect in playVFX) effect.IsActive = false;
    }

    protected override void HandleTap() => SceneController_SING.Instance.HandleSantaTap();
}
