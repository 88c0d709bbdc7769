namespace Mobbi.PlayHouse;

/// <summary>
/// Makes a kid bounce on the couch, first with tricks and then lower and lower. A tap on the kid restores the full jump force.
/// </summary>
sealed class CouchBouncing(PlayroomKid kid)
{
    const float StartJumpForce = 25;
    const float StartVelocity = 5;
    const float Gravity = 30;

    /// <summary>Number of landings on the couch after which each jump is weaker than the previous one.</summary>
    const int SlowDownCount = 2;

    /// <summary>Jump force below which the kid's next jump on the couch is the last one.</summary>
    const float LastJumpForce = 14;

    /// <summary>Jump force below which the kid stops bouncing on the couch.</summary>
    const float StopForce = 5;

    const string StandardClip = "StandardCouch";
    const string AlternateClip = "AlternateCouch";
    const string SpinClip = "SpinCouch";
    const string BackflipClip = "BackflipCouch";
    const string EndClip = "EndCouch";

    float initialJumpForce;
    float initialVelocity;
    string? prevAnimation;

    /// <summary>Whether the player has touched the bouncing kid since the last landing.</summary>
    bool clickJump;

    /// <summary>Whether the kid's next jump on the couch is the last one.</summary>
    bool endJumping;

    public bool IsBouncing { get; private set; }

    /// <summary>Number of landings on the couch since the kid started to bounce, or since the player last touched the kid.</summary>
    public int JumpCount { get; private set; }

    /// <summary>Called when the player touches the bouncing kid: restores the full jump force and makes the next jump a trick.</summary>
    public void BoostJump()
    {
        clickJump = IsBouncing;
        JumpCount = 0;
        endJumping = true;
        initialJumpForce = StartJumpForce;
        initialVelocity = StartVelocity;
    }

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
        prevAnimation = null;
        JumpAnimation(null);
        IsBouncing = true;
        try
        {
            float force = initialJumpForce;
            float velocity = initialVelocity;
            while (initialJumpForce > StopForce)
            {
                velocity += (force - Gravity) * Time.Delta;
                float height = kid.Transform.Position.Y + velocity * Time.Delta;
                if (height > couchHeight)
                {
                    force = MathF.Max(force - Gravity * Time.Delta, 0);
                }
                else
                {
                    HandleLanding();
                    // The force of the next jump, which is weaker after some landings. The kid stops when it is too weak.
                    force = initialJumpForce;
                    velocity = initialVelocity;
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
        JumpAnimation(clickJump ? null : JumpCount);
        clickJump = false;
        JumpCount++;
        if (JumpCount >= SlowDownCount) WeakenNextJump();
    }

    void WeakenNextJump()
    {
        const float RemainingStrength = .8f;
        initialJumpForce *= RemainingStrength;
        initialVelocity *= RemainingStrength;
    }

    /// <summary>Plays the animation and the sounds of the kid's next jump on the couch.</summary>
    /// <param name="jumpIndex">Number of jumps before this one, or null for a random trick.</param>
    void JumpAnimation(int? jumpIndex)
    {
        if (!endJumping) return;
        string jump = jumpIndex switch
        {
            null => GameRandom.Pick([AlternateClip, SpinClip, BackflipClip]),
            0 => GameRandom.Happens(.2f) ? GameRandom.Pick([SpinClip, BackflipClip]) : AlternateClip,
            _ => initialJumpForce <= LastJumpForce ? EndClip : StandardClip,
        };
        if (jump == EndClip)
        {
            endJumping = false;
            kid.DanceIfRadioIsOn();
        }
        else if (jump == prevAnimation) jump = StandardClip;
        prevAnimation = jump;
        PlayJumpSounds(jump);
        kid.StartNow(jump);
    }

    void PlayJumpSounds(string jump)
    {
        var voice = kid.voice;
        bool isTrick = jump is SpinClip or BackflipClip;
        if (isTrick && kid.IsHuman) kid.Play(jump == SpinClip ? voice.yayClip : voice.woohooClip);
        kid.Play(jump switch
        {
            SpinClip => voice.flip1Clip,
            BackflipClip => voice.flip2Clip,
            _ => voice.bounceClip,
        });
    }
}
