using Mobbi.Tottle.States;

namespace Mobbi.FestiveFun;

/// <summary>Santa. When the player taps him, he conducts the whole carol.</summary>
public sealed class Santa_SING : Tottle_FE
{
    /// <summary>Effects that are shown while he conducts.</summary>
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
