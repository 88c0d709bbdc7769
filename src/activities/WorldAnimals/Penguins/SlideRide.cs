namespace Mobbi.WorldAnimals;

/// <summary>Ride of a penguin down the slide. It knocks over other penguins like skittles, and then falls into the pond.</summary>
sealed class SlideRide(Penguin penguin, PenguinJumps jumps)
{
    /// <summary>Distance within which the sliding penguin knocks down others, in units.</summary>
    const float BumpDistance = .75f;

    BellySlide? slide;

    public bool IsInProgress => slide is not null;

    /// <summary>Speed of the penguin on the slide, in units per second. 0 if it is not sliding.</summary>
    public float Speed => slide?.Speed ?? 0;

    static PenguinsGameController Game => PenguinsGameController.Instance!;

    /// <summary>Coroutine of the whole ride, from the jump onto the slide to the fall into the pond.</summary>
    public IEnumerator<Wait> Run()
    {
        slide = new(penguin.Transform, Game.slideLine.Line);
        penguin.SetActiveQueueLine(Game.skittleLine);
        yield return jumps.JumpOnto(slide);

        slide.Start(2 * penguin.walkMaxSpeed);
        penguin.PlayRandomClip(penguin.slideClips);
        while (!slide.IsAtEnd)
        {
            slide.Advance();
            KnockDownOthers();
            yield return Wait.NextFrame;
        }
        var velocity = penguin.Transform.Forward * slide.Speed;
        slide = null;
        penguin.FallIntoPond(velocity);
    }

    void KnockDownOthers()
    {
        var row = Game.skittleLine.QueueingPenguins;
        // Iterates backward, because penguins that are knocked down leave the line.
        for (int i = row.Count - 1; i >= 0; i--)
        {
            var other = row[i];
            if (other == penguin || !IsHitting(other.Transform.Position)) continue;
            other.PlayRandomClip(other.knockDownClips);
            other.KnockDown(Speed);
        }
    }

    bool IsHitting(Vector3 position)
    {
        var ownPosition = penguin.Transform.Position;
        return position.X > ownPosition.X && Vector3.Distance(position, ownPosition) <= BumpDistance;
    }
}
