namespace Mobbi.PlayHouse;

/// <summary>Water tap of the kitchen sink. Soap foam rises in the sink while the water is running.</summary>
sealed class Faucet : Component, IPointerClick
{
    static readonly int isFlowingId = Animator.Hash("IsFlowing");

    public Animator animator = null!;
    public SudsMaster suds = null!;

    Coroutine? flowing;

    public bool IsFlowing => animator.GetBool(isFlowingId);

    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsFlowing) TurnOff();
        else TurnOn();
    }

    public void TurnOn()
    {
        animator.SetBool(isFlowingId, true);
        Restart(ref flowing, KeepFoamMoving());
    }

    // Sets the speeds repeatedly, because the other tap of the sink resets them when it is turned off.
    IEnumerator<Wait> KeepFoamMoving()
    {
        const float Interval = .5f;
        const float RaisingSpeed = 1;
        const float WobbleSpeed = 3;
        while (true)
        {
            suds.SetSudsRaisingSpeed(RaisingSpeed);
            suds.SetSudsWobbleSpeed(WobbleSpeed);
            yield return Wait.Seconds(Interval);
        }
    }

    public void TurnOff()
    {
        flowing?.Stop();
        animator.SetBool(isFlowingId, false);
        suds.SetSudsRaisingSpeed(0);
        suds.SetSudsWobbleSpeed(1);
    }
}
