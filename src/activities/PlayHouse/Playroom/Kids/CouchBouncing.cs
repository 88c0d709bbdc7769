namespace Mobbi.PlayHouse;

/// <summary>
/// Makes a kid bounce on the couch. After a few jumps, the kid gets tired and jumps lower and lower, until a tap restores their strength.
/// </summary>
sealed class CouchBouncing(PlayroomKid kid)
{
    const float Gravity = 30;

    /// <summary>
    /// Initial upward acceleration of a full-strength jump, in units per second squared. It decreases to 0 during the jump.
    /// </summary>
    const float JumpForce = 25;

    /// <summary>Initial upward speed of a full-strength jump, in units per second.</summary>
    const float JumpVelocity = 5;

    /// <summary>Number of landings after which the kid gets tired and the jumps become weaker.</summary>
    const int StrongJumpCount = 2;

    /// <summary>Strength of each jump of a tired kid, as a fraction of the previous jump's strength.</summary>
    const float RemainingStrength = .8f;

    /// <summary>Jump strength at or below which the kid does the last animated jump.</summary>
    const float LastJumpStrength = .56f;

    /// <summary>Jump strength at or below which the kid stops bouncing.</summary>
    const float RestStrength = .2f;

    /// <summary>Strength of the next jump, from 0 to 1.</summary>
    float strength;

    CouchJump? currentJump;

    /// <summary>Whether the player has touched the bouncing kid since the last landing, so that the next jump is a trick.</summary>
    bool isTrickRequested;

    public bool IsBouncing { get; private set; }

    /// <summary>Number of landings since the kid started bouncing or was last touched.</summary>
    public int JumpCount { get; private set; }

    /// <summary>Whether the last animated jump has started. The kid only bounces a little after it.</summary>
    bool HasFinished => currentJump == CouchJump.Last;

    public void PlayInvitationBounce()
    {
        if (!IsBouncing && !kid.IsInAir) kid.StartActivity(PlayLittleBounce());
    }

    IEnumerator<Wait> PlayLittleBounce()
    {
        var start = kid.Transform.Position with { Y = kid.Marker!.Transform.Position.Y };
        kid.StartNow(CouchJump.Standard.Trigger);
        kid.PlayHappyAudio();
        kid.Play(kid.voice.bounceClip);
        yield return kid.Over(.45f, progress => kid.Transform.Position = start.Add(y: .5f * kid.stepJump.Evaluate(progress)));
        kid.StartNow(CouchJump.Last.Trigger);
    }

    public void StartBouncing()
    {
        if (IsBouncing) return;
        // The teddy bear does not shout.
        if (kid.IsHuman) kid.Play(kid.voice.yayClip);
        Bounce();
    }

    public void Bounce() => kid.StartActivity(BounceOnCouch(couchHeight: kid.Marker!.Transform.Position.Y));

    IEnumerator<Wait> BounceOnCouch(float couchHeight)
    {
        kid.StopDancing();
        BoostJump();
        currentJump = null;
        StartJump(PickTrick());
        IsBouncing = true;
        try
        {
            float force = JumpForce;
            float velocity = JumpVelocity;
            while (strength > RestStrength)
            {
                velocity += (force - Gravity) * Time.Delta;
                float height = kid.Transform.Position.Y + velocity * Time.Delta;
                if (height > couchHeight) force = MathF.Max(force - Gravity * Time.Delta, 0);
                else
                {
                    HandleLanding();
                    force = JumpForce * strength;
                    velocity = JumpVelocity * strength;
                }
                kid.Transform.Position = kid.Transform.Position with { Y = MathF.Max(height, couchHeight) };
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            IsBouncing = false;
        }
        kid.ObjectOfInterest = null;
    }

    /// <summary>Starts the animation and sounds of a jump. Plays a standard jump instead of repeating the same trick.</summary>
    void StartJump(CouchJump jump)
    {
        if (jump == CouchJump.Last) kid.DanceIfRadioIsOn();
        currentJump = jump == currentJump ? CouchJump.Standard : jump;
        PlayJumpSounds(currentJump);
        kid.StartNow(currentJump.Trigger);
    }

    void PlayJumpSounds(CouchJump jump)
    {
        if (kid.IsHuman && jump.GetShout is { } getShout) kid.Play(getShout(kid.voice));
        kid.Play(jump.GetSound(kid.voice));
    }

    static CouchJump PickTrick() => GameRandom.Pick([CouchJump.Star, CouchJump.Spin, CouchJump.Backflip]);

    void HandleLanding()
    {
        kid.ObjectOfInterest = Camera.GetCameraOf(kid).Transform;
        if (!HasFinished) StartJump(isTrickRequested ? PickTrick() : PickNextJump());
        isTrickRequested = false;
        JumpCount++;
        if (JumpCount >= StrongJumpCount) strength *= RemainingStrength;
    }

    CouchJump PickNextJump()
    {
        if (JumpCount > 0) return strength <= LastJumpStrength ? CouchJump.Last : CouchJump.Standard;
        return GameRandom.Happens(.2f) ? GameRandom.Pick([CouchJump.Spin, CouchJump.Backflip]) : CouchJump.Star;
    }

    /// <summary>Restores the kid's full strength and makes the next jump a trick. Called when the player touches the kid.</summary>
    public void BoostJump()
    {
        isTrickRequested = IsBouncing;
        JumpCount = 0;
        strength = 1;
        if (HasFinished) currentJump = null;
    }
}
