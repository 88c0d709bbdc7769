namespace Mobbi.ConstructionSite;

/// <summary>Idle prompts of the crane: its cabin wiggles, or the wrecking ball bounces.</summary>
sealed class CranePrompts(WreckingCrane crane)
{
    /// <summary>Number of prompt variants. The first one bounces the ball, and the others wiggle the cabin.</summary>
    const int PromptVariants = 4;

    /// <summary>Index of the last prompt.</summary>
    int lastPromptRoll;

    /// <summary>Plays a random prompt that differs from the previous one.</summary>
    public void Prompt()
    {
        KeepOnWreckingActivityController.Instance.RestartPromptTimeout();
        lastPromptRoll = (lastPromptRoll + GameRandom.Range(1, PromptVariants)) % PromptVariants;
        if (lastPromptRoll == 0) BallBouncePrompt();
        else crane.StartTurning(CranePivotPromptCoroutine());
    }

    void BallBouncePrompt()
    {
        crane.wreckingBall.Bounce();
        InvitePlayer();
    }

    void InvitePlayer()
    {
        Sound.Play(crane.promptClip, crane.armTransform);
        crane.Operator?.WaveAt(Camera.GetCameraOf(crane).Transform);
    }

    /// <summary>Coroutine that wiggles the crane's cabin from side to side, a little wider and slower with each turn.</summary>
    IEnumerator<Wait> CranePivotPromptCoroutine()
    {
        const int TurnCount = 5;
        const int InvitationTurn = 1;
        try
        {
            for (int turn = 0; turn < TurnCount; turn++)
            {
                int direction = turn % 2 == 0 ? 1 : -1;
                float angle = 20 + 1.5f * turn;
                float seconds = .2f + .05f * turn;
                crane.cabinRotationSmoothTime = .2f + .025f * turn;
                if (turn == InvitationTurn) InvitePlayer();
                crane.Rotation.SetTarget(direction * angle);
                yield return Wait.Seconds(seconds);
            }
        }
        finally
        {
            crane.Rotation.SetTarget(0);
            crane.cabinRotationSmoothTime = WreckingCrane.DefaultSmoothTime;
        }
    }
}
