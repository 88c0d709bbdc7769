using Mobbi.Tottle.States;

namespace Mobbi.FestiveFun;

/// <summary>Santa in front of the choir. When tapped, he conducts the whole carol once.</summary>
public sealed class Santa_SING : Tottle_FE
{
    /// <summary>Particle effects shown while Santa is conducting.</summary>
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
