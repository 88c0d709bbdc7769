namespace Mobbi.Farm;

/// <summary>Flight of a barnyard bird to a peg. Whenever the peg is occupied, the bird flies back along its path.</summary>
sealed class BirdFlight(FarmCharacter bird, BaseSnapPeg peg)
{
    const float Duration = 2.4f;

    readonly Vector3 start = bird.Transform.Position;
    readonly Vector3 end = peg.Transform.Position;

    /// <summary>Coroutine that runs the flight until the bird reaches the peg or is back at its start.</summary>
    public IEnumerator<Wait> Run()
    {
        float time = 0;
        bool fliesBack = !peg.IsAvailableAndUnoccupied;
        while (time is >= 0 and <= Duration)
        {
            MoveTo(time / Duration, fliesBack);
            yield return Wait.NextFrame;

            fliesBack = !peg.IsAvailableAndUnoccupied;
            time += fliesBack ? -Time.Delta : Time.Delta;
        }
    }

    void MoveTo(float progress, bool fliesBack)
    {
        float height = bird.arc.Evaluate(progress) * MathF.Abs(end.Y - start.Y);
        var direction = (fliesBack ? start - end : end - start).With(y: 0);
        bird.Transform.Position = Vector3.Lerp(start, end, progress).Add(y: height);
        bird.Transform.Rotation = Blend.Lerp(bird.Transform.Rotation, Angle.LookRotation(direction), 10 * Time.Delta);
    }
}
