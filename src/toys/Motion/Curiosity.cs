namespace Toybox.Toys.Motion;

/// <summary>Now and then something seems worth a look: to one side, up in the air, or whoever is watching.</summary>
sealed class Curiosity
{
    uint state;
    float secondsLeft;
    bool isLooking;
    bool seesViewer;
    Vector3 direction;

    /// <summary>By chance from 0 to 1, each toy with a row of its own.</summary>
    public float NextValue => ((state = state * 1664525 + 1013904223) >> 8) / (float)0x1000000;

    public void Begin(Vector3 position, int number)
    {
        state = (uint)HashOf(position.X) * 31 + (uint)HashOf(position.Z) * 17 + (uint)number * 7919;
        secondsLeft = 1 + 4 * NextValue;
    }

    public Vector3? LookPointFor(RiggedModelRenderer toy, float seconds)
    {
        secondsLeft -= seconds;
        if (secondsLeft < 0)
        {
            isLooking = !isLooking;
            secondsLeft = isLooking ? .7f + 1.4f * NextValue : 1.2f + 3.5f * NextValue;
            seesViewer = NextValue < .4f;
            var aside = Angle.Direction(90 + (NextValue < .5f ? -1 : 1) * (18 + 30 * NextValue));
            direction = new(aside.X, .35f * NextValue - .12f, aside.Y);
        }
        if (!isLooking || toy[Joint.Head] is not { } head || toy[Joint.Body] is not { } body) return null;
        return seesViewer && Camera.Main is { } camera ? camera.Transform.Position : head.Position + 5 * body.DirectionToWorld(direction);
    }

    static int HashOf(float value) => (int)(value * 1000);
}
