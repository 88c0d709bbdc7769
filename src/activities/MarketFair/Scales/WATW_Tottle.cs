namespace Mobbi.MarketFair;

/// <summary>Figure beside the scale: a kid who brings a vegetable, or a judge.</summary>
public sealed class WATW_Tottle : MarketFairTottle
{
    /// <summary>Minimum interval between a judge's reaction sounds, in seconds.</summary>
    const float CallTime = 1;

    public bool isKid;

    /// <summary>Earliest game time for the judge's next reaction sound, in seconds.</summary>
    double calledUntil;

    /// <summary>Plays a judge's voice clip, such as "ooh" or "wow", for the number of weights on the scale.</summary>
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

    /// <summary>Responds to a tap. A kid who is holding a weight throws it onto the scale.</summary>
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
