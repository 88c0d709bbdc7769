namespace Mobbi.MarketFair;

/// <summary>The child at the scale, or one of the judges.</summary>
public sealed class WATW_Tottle : MarketFairTottle
{
    const float CallTime = 1;

    public bool isKid;

    double calledUntil;

    /// <summary>What a judge thinks of so many weights.</summary>
    public void PlayAscendingReactionSound(int amountBlocksPlaced)
    {
        if (Time.Now < calledUntil) return;
        calledUntil = Time.Now + CallTime;
        Sound.Play(amountBlocksPlaced switch
        {
            1 or 5 => VO.mf_judge_ohh,
            2 or 6 => VO.mf_judge_ahh,
            3 or 4 => VO.mf_judge_wow,
            _ => VO.character_uh_oh,
        }, Transform);
    }

    /// <summary>A child with a weight throws it.</summary>
    protected override void HandleTap()
    {
        WATW_SceneController.Instance.ResetTimeout();
        if (isKid && Held is { } held)
        {
            if (held is WATW_KiroBrick brick) WATW_SceneController.Instance.OnClickedBrick(brick);
        }
        else base.HandleTap();
    }
}
