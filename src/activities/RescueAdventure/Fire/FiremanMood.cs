namespace Mobbi.RescueAdventure;

/// <summary>Selects the facial expression of a fireman, based on the fire and on what he is doing with his hose.</summary>
sealed class FiremanMood(Fireman fireman)
{
    /// <summary>Time that the fireman laughs at a character who is running away from the water, in seconds.</summary>
    const float LaughTime = 1.5f;

    double lastLaughTime = double.NegativeInfinity;

    /// <summary>Facial expression while the fireman sprays the other fireman.</summary>
    Vector3 mischievousFace = HumanExpression.Mischievous;

    /// <summary>Picks a random facial expression for the moments in which the fireman sprays the other fireman.</summary>
    public void PickMischievousFace() =>
        mischievousFace = GameRandom.Happens(.5f) ? HumanExpression.Mischievous : HumanExpression.Silly;

    public void Laugh() => lastLaughTime = Time.Now;

    /// <summary>Returns the fireman's facial expression for the current frame, or null for no change.</summary>
    /// <param name="reachesTarget">Whether the fireman aims at a target that his jet of water can reach.</param>
    public Vector3? GetExpression(bool reachesTarget)
    {
        bool isBurning = fireman.fireRef.IsBurning;
        bool isLaughing = fireman.IsCelebrating || Time.Now < lastLaughTime + LaughTime;
        if (isLaughing) return HumanExpression.Laughing2;
        bool isScared = isBurning && fireman.IsIdle() && !fireman.waterSquirter.IsSquirting;
        if (isScared) return HumanExpression.ScaredNervous;
        if (!reachesTarget) return null;
        return isBurning ? HumanExpression.Heroic : mischievousFace;
    }
}
