namespace Toybox.Toys.Motion;

/// <summary>Now and then something seems worth a look: to one side, up in the air, or whoever is watching.</summary>
sealed class Curiosity
{
    uint state;
    float until;
    bool looks, seesViewer;
    Vector3 way;

    /// <summary>By chance from 0 to 1, each toy with a row of its own.</summary>
    public float Share => ((state = state * 1664525 + 1013904223) >> 8) / (float)0x1000000;

    public void Begin(Vector3 position, int number)
    {
        state = (uint)HashOf(position.X) * 31 + (uint)HashOf(position.Z) * 17 + (uint)number * 7919;
        until = 1 + 4 * Share;
    }

    public Vector3? LookFrom(RiggedModelRenderer toy, float seconds)
    {
        until -= seconds;
        if (until < 0)
        {
            looks = !looks;
            until = looks ? .7f + 1.4f * Share : 1.2f + 3.5f * Share;
            seesViewer = Share < .4f;
            var aside = Angle.Direction(90 + (Share < .5f ? -1 : 1) * (18 + 30 * Share));
            way = new(aside.X, .35f * Share - .12f, aside.Y);
        }
        if (!looks || toy[Joint.Head] is not { } head || toy[Joint.Body] is not { } body) return null;
        return seesViewer && Camera.Main is { } camera ? camera.Transform.Position : head.Position + 5 * body.DirectionToWorld(way);
    }

    static int HashOf(float value) => (int)(value * 1000);
}
