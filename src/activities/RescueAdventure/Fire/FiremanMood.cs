namespace Mobbi.RescueAdventure;

/// <summary>Selects a fireman's facial expression, based on the fire and on what he is doing.</summary>
sealed class FiremanMood(Fireman fireman)
{
    /// <summary>How long the fireman laughs at a character who runs away from the water, in seconds.</summary>
    const float LaughTime = 1.5f;

    double lastLaughTime = double.NegativeInfinity;

    /// <summary>Facial expression while the fireman sprays his colleague.</summary>
    Vector3 mischievousFace = HumanExpression.Mischievous;

    /// <summary>Picks a random facial expression for spraying the other fireman.</summary>
    public void PickMischievousFace() =>
        mischievousFace = GameRandom.Happens(.5f) ? HumanExpression.Mischievous : HumanExpression.Silly;

    public void Laugh() => lastLaughTime = Time.Now;

    /// <summary>Returns the fireman's current facial expression, or null to leave it unchanged.</summary>
    /// <param name="reachesTarget">Whether his water jet can reach its target.</param>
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
