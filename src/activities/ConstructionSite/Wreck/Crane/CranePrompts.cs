namespace Mobbi.ConstructionSite;

/// <summary>Hints with which the crane invites an idle player to use it: it wiggles, or makes the wrecking ball bounce.</summary>
sealed class CranePrompts(WreckingCrane crane)
{
    /// <summary>Number of different hints. The first makes the ball bounce, and the others make the cabin wiggle.</summary>
    const int PromptVariants = 4;

    /// <summary>Number of the crane's last hint, from 0.</summary>
    int lastPromptRoll;

    /// <summary>Makes the crane show a random hint, which differs from the previous one.</summary>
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

    /// <summary>
    /// Coroutine that wiggles the crane's cabin a few times. Each turn is a little wider and slower than the previous one.
    /// </summary>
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
