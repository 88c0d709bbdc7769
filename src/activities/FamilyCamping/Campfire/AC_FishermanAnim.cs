namespace Mobbi.FamilyCamping;

/// <summary>Plays the animations of the fisherman at the campfire, who waves with his fishing rod.</summary>
public sealed class AC_FishermanAnim : AC_MobbiHumanAnim
{
    public bool StateCastOff => animator.IsInState("CastOff");

    public bool StateFishing => animator.IsInState("Fishing");

    public bool StateHasBite => animator.IsInState("HasBite");

    public override void Wave() => Trigger("DoWaveRod");

    public void CastOff() => Trigger("DoCastOff");

    public void GetBite() => Trigger("DoBite");

    public void PullEmpty() => Trigger("DoPullEmpty");

    public void PullCatch()
    {
        animator.SetBool("IsSatisfied", true);
        Trigger("DoPullCatch");
    }

    public void KeepCatch() => Trigger("DoWaveRod");
}
