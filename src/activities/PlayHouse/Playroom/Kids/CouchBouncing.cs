namespace Mobbi.PlayHouse;

/// <summary>How a kid bounces on the couch: with tricks at first, and lower and lower unless he is pressed.</summary>
sealed class CouchBouncing(PlayroomKid kid)
{
    const float StartJumpForce = 25;
    const float StartVelocity = 5;
    const float Gravity = 30;

    /// <summary>Landings after which each bounce loses force.</summary>
    const int SlowDownCount = 2;

    /// <summary>Forces at which he stops jumping, and at which he stops altogether.⧉2</summary>
    const float LastJumpForce = 14;
    const float StopForce = 5;

    const string Standard = "StandardCouch";
    const string Alternate = "AlternateCouch";
    const string Spin = "SpinCouch";
    const string Backflip = "BackflipCouch";
    const string End = "EndCouch";

    float initialJumpForce;
    float initialVelocity;
    string? prevAnimation;
    bool clickJump;
    bool endJumping;

    public bool IsBouncing { get; private set; }

    /// <summary>Landings since the bounce began, or since he was last pressed.</summary>
    public int JumpCount { get; private set; }

    /// <summary>A finger gives him his full force back, and the next jump is a trick.</summary>
    public void Press()
    {
        clickJump = IsBouncing;
        JumpCount = 0;
        endJumping = true;
        initialJumpForce = StartJumpForce;
        initialVelocity = StartVelocity;
    }

    public void InvitationToPlayBounce()
    {
        if (!IsBouncing && !kid.IsInAir) kid.Ride(LittleBounce());
    }

    public void StartBouncing()
    {
        if (IsBouncing) return;
        kid.Play(kid.voice.yayClip);
        Bounce();
    }

    public void Bounce() => kid.Ride(Bouncing(kid.Marker!.Transform.Position.Y));

    IEnumerator<Wait> LittleBounce()
    {
        var start = kid.Transform.Position with { Y = kid.Marker!.Transform.Position.Y };
        kid.StartNow(Standard);
        kid.PlayHappyAudio();
        kid.Play(kid.voice.bounceClip);
        yield return kid.Over(.45f, progress => kid.Transform.Position = start.Add(y: .5f * kid.stepJump.Evaluate(progress)));
        kid.StartNow(End);
    }

    IEnumerator<Wait> Bouncing(float couch)
    {
        kid.StopDancing();
        Press();
        prevAnimation = null;
        JumpAnimation(choice: -1);
        IsBouncing = true;
        try
        {
            for (float force = initialJumpForce, velocity = initialVelocity; initialJumpForce > StopForce;)
            {
                velocity += (force - Gravity) * Time.Delta;
                float height = kid.Transform.Position.Y + velocity * Time.Delta;
                if (height > couch) force = MathF.Max(force - Gravity * Time.Delta, 0);
                else
                {
                    HandleLanding();
                    force = initialJumpForce;
                    velocity = initialVelocity;
                }
                kid.Transform.Position = kid.Transform.Position with { Y = MathF.Max(height, couch) };
                yield return Wait.Frame;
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
        kid.ObjectOfInterest = Camera.For(kid).Transform;
        JumpAnimation(clickJump ? -1 : JumpCount);
        clickJump = false;
        if (++JumpCount < SlowDownCount) return;
        initialJumpForce *= .8f;
        initialVelocity *= .8f;
    }

    /// <param name="choice">Below 0 asks for a trick; otherwise the number of the landing.</param>
    void JumpAnimation(int choice)
    {
        if (!endJumping) return;
        string jump = choice switch
        {
            < 0 => Chance.Pick([Alternate, Spin, Backflip]),
            0 => Chance.Happens(.2f) ? Chance.Pick([Spin, Backflip]) : Alternate,
            _ => initialJumpForce <= LastJumpForce ? End : Standard,
        };
        if (jump == End)
        {
            endJumping = false;
            kid.DanceIfRadioIsOn();
        }
        else if (jump == prevAnimation) jump = Standard;
        prevAnimation = jump;

        var voice = kid.voice;
        if (jump is Spin or Backflip && kid.IsInGroup) kid.Play(jump == Spin ? voice.yayClip : voice.woohooClip);
        kid.Play(jump switch { Spin => voice.flip1Clip, Backflip => voice.flip2Clip, _ => voice.bounceClip });
        kid.StartNow(jump);
    }
}
