namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Takes a piece of luggage round and round: out of the hatch, down the slide, along the belt. It is on one stretch at a time.
/// </summary>
public sealed class BeltJourney : Component
{
    /// <summary>The height at which pieces wait for their turn.</summary>
    public const float OutOfSight = 25;

    const float pegClose = 1.15f, nudgeAmount = .1f, nudegeDistance = 1.1f, slideDelay = .4f;

    public Luggage piece = null!;

    /// <summary>It hops and rocks as a prompt; animals do not.</summary>
    public bool wobbles = true;

    Coroutine? stretch, wobble;
    BaseSnapPeg? aim;
    float hop;

    public bool IsRiding { get; private set; }

    ConveyorBelt Belt => piece.game.conveyorBelt;

    /// <summary>None while it is not on its way.</summary>
    public BaseSnapPeg? NearestPeg => stretch is { IsRunning: true }
        ? Belt.conveyorBeltSnapPegs.MinBy(peg => Vector3.Distance(peg.Transform.Position, Transform.Position)) : null;

    Transform FirstBeltPeg => Belt.conveyorBeltSnapPegs[1].Transform;

    /// <summary>It rides, and has not passed the last peg.</summary>
    public bool IsTimeoutEnabled => IsRiding && Transform.Position.X <= Belt.conveyorBeltSnapPegs[^1].Transform.Position.X;

    /// <summary>It is near that peg, or is being thrown there.</summary>
    public bool Claims(BaseSnapPeg peg) =>
        stretch is { IsRunning: true } && (peg == aim || Vector3.Distance(Transform.Position, peg.Transform.Position) <= pegClose);

    public void Begin() => Go(RevealLuggage());

    /// <summary>It stays where it is, and frees the slide and its pegs.</summary>
    public void Stop()
    {
        stretch?.Stop();
        wobble?.Stop();
        aim = null;
        IsRiding = false;
        if (Belt.ActiveSlideLuggage == piece) Belt.ActiveSlideLuggage = null;
    }

    public void DropOnConveyor(BaseSnapPeg peg) =>
        Go(LuggageFall(peg,
            peg == Belt.SlideStartSnapPeg ? peg.Transform.Position : peg.Transform.Position with { X = Transform.Position.X }));

    public void ThrowOnConveyorBelt(BaseSnapPeg peg)
    {
        Transform.Parent = null;
        piece.SetInteractable(true);
        Go(Fly(peg));
        aim = peg;
    }

    public void Wobble()
    {
        if (wobbles && IsTimeoutEnabled && wobble is not { IsRunning: true }) wobble = Run(TimeoutWobble());
    }

    void Go(IEnumerator<Wait> next)
    {
        Stop();
        Transform.LocalScale = new(Luggage.conveyorBeltScale);
        var begun = Run(next);
        // One that is over already has been followed by the next.
        if (begun.IsRunning) stretch = begun;
    }

    IEnumerator<Wait> RevealLuggage()
    {
        var start = Belt.conveyorBeltRevealStart;
        piece.shadow.ToggleShadow(false);
        Transform.Position = start.Position with { Y = OutOfSight };
        // What is about to be thrown back needs a gap.
        while (!Belt.SlideStartSnapPeg.IsAvailable || Belt.ActiveSlideLuggage is not null || piece.game.secondaryAdult.IsHoldingLuggage)
            yield return Wait.Frame;
        Belt.ActiveSlideLuggage = piece;
        Transform.SetPose(start.Position, start.Rotation);
        yield return Wait.For(Glide(Belt.conveyorBeltSlidePoints[0], .8f));
        Go(SendDownSlide(0));
    }

    IEnumerator<Wait> SendDownSlide(float delay)
    {
        piece.shadow.ToggleShadow(false);
        if (delay > 0) yield return Wait.Seconds(delay);
        Belt.ActiveSlideLuggage = piece;
        for (int i = 1; i < Belt.conveyorBeltSlidePoints.Length; i++)
            yield return Wait.For(Glide(Belt.conveyorBeltSlidePoints[i], Belt.Beat));
        Go(MoveAlongConveyorBelt());
    }

    IEnumerator<Wait> MoveAlongConveyorBelt()
    {
        float speed = Belt.GetConveyorBeltSpeed(), height = piece.shadow.yPosition = FirstBeltPeg.Position.Y;
        piece.shadow.ToggleShadow(true);
        Transform.Rotation = FirstBeltPeg.Rotation;
        IsRiding = true;
        while (Transform.Position.X < Belt.conveyorBeltEnd.Position.X)
        {
            if (Transform.Position.X >= Belt.conveyorBeltScalePoint.Position.X)
                Transform.LocalScale = Transform.LocalScale.Add(z: -Time.Delta);
            Transform.Position = (Transform.Position + FirstBeltPeg.Forward * (speed * Time.Delta)) with { Y = height + hop };
            NudgeCheck();
            yield return Wait.Frame;
        }
        Go(RevealLuggage());
    }

    IEnumerator<Wait> LuggageFall(BaseSnapPeg peg, Vector3 target)
    {
        var start = Transform.Position;
        float duration = MathF.Min(Vector3.Distance(start, target), 2) * .2f, extra = 0;
        for (float time = 0; time <= duration && duration > .05f; time += Time.Delta + extra)
        {
            var place = Vector3.Lerp(start, target, time / duration);
            Transform.Position = place with { Y = MathF.Max(place.Y, FirstBeltPeg.Position.Y) };
            NudgeCheck();
            extra += Time.Delta * .01f;
            yield return Wait.Frame;
        }
        Transform.Position = target;
        Go(peg == Belt.SlideStartSnapPeg ? SendDownSlide(Belt.ActiveSlideLuggage is null ? 0 : slideDelay) : MoveAlongConveyorBelt());
    }

    IEnumerator<Wait> Fly(BaseSnapPeg peg)
    {
        yield return Wait.For(Glide(peg.Transform, 1, height: 3));
        Go(LuggageFall(peg, peg.Transform.Position));
    }

    IEnumerator<Wait> Glide(Transform target, float seconds, float height = 0)
    {
        var (start, turned) = (Transform.Position, Transform.Rotation);
        yield return Over(seconds, share =>
        {
            Transform.SetPose(Vector3.Lerp(start, target.Position, share).Add(y: height * Gestures.Hump(share)),
                Blend.Lerp(turned, target.Rotation, share));
        });
        Transform.SetPose(target.Position, target.Rotation);
    }

    // Whoever is just ahead is pushed on, so that pieces keep apart.
    void NudgeCheck()
    {
        foreach (var other in Belt.ActiveLuggage)
        {
            var way = other.Transform.Position - Transform.Position;
            if (other.journey.IsRiding && way.X > 0 && way.Length() <= nudegeDistance)
                other.Transform.Position += new Vector3(nudgeAmount, 0, 0);
        }
    }

    IEnumerator<Wait> TimeoutWobble()
    {
        float height = Chance.Between(.15f, .35f), swing = Chance.Value <= .5f ? 20 : -20;
        var start = Transform.Rotation;
        piece.game.PlayAudio(LoadsOfLuggageController.AudioId.Item_Prompt);
        try
        {
            yield return Over(1, share =>
            {
                hop = height * Gestures.Hump(share);
                Transform.Rotation = start * Angle.Euler(swing * Curves.Swing(share, 2), 0, 0);
            });
        }
        finally
        {
            hop = 0;
            Transform.Rotation = start;
        }
    }
}
