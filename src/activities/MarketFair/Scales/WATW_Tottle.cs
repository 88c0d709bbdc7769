namespace Mobbi.MarketFair;

/// <summary>Component for a figure beside the scale: a child who brings a vegetable, or one of the judges.</summary>
public sealed class WATW_Tottle : MarketFairTottle
{
    /// <summary>Minimum interval between two reaction sounds of a judge, in seconds.</summary>
    const float CallTime = 1;

    public bool isKid;

    /// <summary>Game time at which the judge's next reaction sound can play, in seconds.</summary>
    double calledUntil;

    /// <summary>Plays a judge's reaction to the number of weights on the scale.</summary>
    public void PlayAscendingReactionSound(int amountBlocksPlaced)
    {
        if (Time.Now < calledUntil) return;
        calledUntil = Time.Now + CallTime;
        string sound = amountBlocksPlaced switch
        {
            1 or 5 => VO.mf_judge_ohh,
            2 or 6 => VO.mf_judge_ahh,
            3 or 4 => VO.mf_judge_wow,
            _ => VO.character_uh_oh,
        };
        Sound.Play(sound, Transform);
    }

    /// <summary>Called when the player taps the figure: a child that holds a weight throws it.</summary>
    protected override void HandleTap()
    {
        WATW_SceneController.Instance.ResetTimeout();
        if (!isKid || Held is not { } held)
        {
            base.HandleTap();
            return;
        }
        if (held is WATW_KiroBrick brick) WATW_SceneController.Instance.OnClickedBrick(brick);
    }
}
