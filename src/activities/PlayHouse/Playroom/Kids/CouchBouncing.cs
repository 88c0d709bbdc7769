namespace Mobbi.PlayHouse;

/// <summary>
/// Makes a kid bounce on the couch. After a few jumps, the kid gets tired and jumps lower and lower, until the player taps the kid.
/// </summary>
sealed class CouchBouncing(PlayroomKid kid)
{
    const float Gravity = 30;

    /// <summary>Upward acceleration at the start of a jump at full strength, in units per second squared. It then decreases to 0.</summary>
    const float JumpForce = 25;

    /// <summary>Initial upward speed of a jump at full strength, in units per second.</summary>
    const float JumpVelocity = 5;

    /// <summary>Number of landings after which the kid gets tired, so that its jumps become weaker.</summary>
    const int StrongJumpCount = 2;

    /// <summary>Strength of a tired kid's jump, as a fraction of the previous jump's strength.</summary>
    const float RemainingStrength = .8f;

    /// <summary>Strength below which the kid starts its last animated jump.</summary>
    const float LastJumpStrength = .56f;

    /// <summary>Strength below which the kid stops bouncing.</summary>
    const float RestStrength = .2f;

    const string StandardClip = "StandardCouch";
    const string AlternateClip = "AlternateCouch";
    const string SpinClip = "SpinCouch";
    const string BackflipClip = "BackflipCouch";
    const string EndClip = "EndCouch";

    /// <summary>Strength of the kid's next jump, from 0 to 1.</summary>
    float strength;

    string? currentClip;

    /// <summary>Whether the player has touched the bouncing kid since the last landing.</summary>
    bool isTrickRequested;

    public bool IsBouncing { get; private set; }

    /// <summary>Number of landings on the couch since the kid started to bounce, or since the player last touched the kid.</summary>
    public int JumpCount { get; private set; }

    /// <summary>Whether the last animated jump has started. After it, the kid only bounces a little.</summary>
    bool HasFinished => currentClip == EndClip;

    public void PlayInvitationBounce()
    {
        if (!IsBouncing && !kid.IsInAir) kid.StartActivity(PlayLittleBounce());
    }

    public void StartBouncing()
    {
        if (IsBouncing) return;
        kid.Play(kid.voice.yayClip);
        Bounce();
    }

    public void Bounce() => kid.StartActivity(BounceOnCouch(couchHeight: kid.Marker!.Transform.Position.Y));

    /// <summary>Restores the kid's full strength, and makes the next jump a trick. Called when the player touches the kid.</summary>
    public void BoostJump()
    {
        isTrickRequested = IsBouncing;
        JumpCount = 0;
        strength = 1;
        if (HasFinished) currentClip = null;
    }

    IEnumerator<Wait> PlayLittleBounce()
    {
        var start = kid.Transform.Position with { Y = kid.Marker!.Transform.Position.Y };
        kid.StartNow(StandardClip);
        kid.PlayHappyAudio();
        kid.Play(kid.voice.bounceClip);
        yield return kid.Over(.45f, progress => kid.Transform.Position = start.Add(y: .5f * kid.stepJump.Evaluate(progress)));
        kid.StartNow(EndClip);
    }

    IEnumerator<Wait> BounceOnCouch(float couchHeight)
    {
        kid.StopDancing();
        BoostJump();
        currentClip = null;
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

    void HandleLanding()
    {
        kid.ObjectOfInterest = Camera.GetCameraOf(kid).Transform;
        if (!HasFinished) StartJump(isTrickRequested ? PickTrick() : PickNextClip());
        isTrickRequested = false;
        JumpCount++;
        if (JumpCount >= StrongJumpCount) strength *= RemainingStrength;
    }

    static string PickTrick() => GameRandom.Pick([AlternateClip, SpinClip, BackflipClip]);

    string PickNextClip()
    {
        if (JumpCount == 0) return GameRandom.Happens(.2f) ? GameRandom.Pick([SpinClip, BackflipClip]) : AlternateClip;
        return strength <= LastJumpStrength ? EndClip : StandardClip;
    }

    /// <summary>Starts the animation and sounds of a jump. If a trick would be repeated, a standard jump is played instead.</summary>
    void StartJump(string clip)
    {
        if (clip == EndClip) kid.DanceIfRadioIsOn();
        currentClip = clip == currentClip ? StandardClip : clip;
        PlayJumpSounds(currentClip);
        kid.StartNow(currentClip);
    }

    void PlayJumpSounds(string clip)
    {
        var voice = kid.voice;
        switch (clip)
        {
            case SpinClip:
                Shout(voice.yayClip);
                kid.Play(voice.flip1Clip);
                break;
            case BackflipClip:
                Shout(voice.woohooClip);
                kid.Play(voice.flip2Clip);
                break;
            default:
                kid.Play(voice.bounceClip);
                break;
        }
    }

    // Plays a shout, unless the character is the teddy bear.
    void Shout(SoundClip clip)
    {
        if (kid.IsHuman) kid.Play(clip);
    }
}
