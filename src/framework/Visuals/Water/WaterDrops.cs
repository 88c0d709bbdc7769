namespace Mobbi;

/// <summary>
/// Simulated drops of a water stream, sorted by distance from the nozzle. The stream is drawn as a line through the drops.
/// </summary>
sealed class WaterDrops
{
    /// <summary>Maximum number of points in the line: the nozzle, all drops, and the hit point.</summary>
    public const int MaxLinePoints = MaxDrops + 2;

    const int MaxDrops = 64;

    /// <summary>
    /// Distance that the leading drop must have covered before more drops follow, in units. Also the minimum length of a gap that
    /// interrupts the stream.
    /// </summary>
    const float MinDropGap = .4f;

    NonAllocCollection<Drop> drops = new(MaxDrops);

    public int Count => drops.Count;

    /// <summary>Position and velocity of the drop nearest to the nozzle, or null if there is no water.</summary>
    public (Vector3 Position, Vector3 Velocity)? Newest => drops.Count > 0 ? (drops.First.position, drops.First.velocity) : null;

    public void Clear() => drops.Clear();

    /// <summary>Emits a drop at the nozzle, unless the leading drop of the stream is still too close to it.</summary>
    /// <param name="nozzle">Position of the nozzle, in world space.</param>
    /// <param name="velocity">Initial velocity, in units per second.</param>
    public void Emit(Vector3 nozzle, Vector3 velocity)
    {
        if (drops.Count == MaxDrops) return;
        bool hasLeadingDropLeft = drops.Count == 0 || Vector3.Distance(drops.Last.position, nozzle) > MinDropGap;
        if (hasLeadingDropLeft) drops.Unshift(new() { position = nozzle, velocity = velocity });
    }

    /// <summary>Simulates the movement of all drops for one frame.</summary>
    /// <param name="gravity">Downward acceleration, in units per second squared.</param>
    public void Move(float gravity)
    {
        for (int i = 0; i < drops.Count; i++)
        {
            ref var drop = ref drops[i];
            drop.aliveTime += Time.Delta;
            drop.position += drop.velocity * Time.Delta;
            drop.velocity.Y -= Time.Delta * gravity;
        }
    }

    /// <summary>Cuts off the stream after the first drop that has exceeded its lifetime.</summary>
    /// <param name="maxAge">Lifetime of a drop, in seconds.</param>
    public void RemoveOldDrops(float maxAge)
    {
        for (int i = 0; i < drops.Count; i++)
            if (drops[i].aliveTime > maxAge) drops.PopFrom(i);
    }

    /// <summary>Cuts off the stream where it hits an object. Returns the hit, or null if there is none.</summary>
    /// <param name="collisionMask">Layer mask of the objects that the stream can hit.</param>
    public RayHit? CutOffAtHit(uint collisionMask)
    {
        for (int i = 1; i < drops.Count; i++)
        {
            if (Physics.LineCast(drops[i - 1].position, drops[i].position, collisionMask) is not { } hit) continue;
            drops.PopFrom(i - 1);
            return hit;
        }
        return null;
    }

    /// <summary>
    /// Fills a list with the points of the line: the nozzle, the drops, and the hit point. The line ends early if there is a gap in the
    /// stream.
    /// </summary>
    /// <param name="nozzle">Position of the nozzle, or null if the water has been turned off.</param>
    /// <param name="hitPoint">Point where the stream hits an object, or null.</param>
    public void FillLine(List<Vector3> line, Vector3? nozzle, Vector3? hitPoint)
    {
        line.Clear();
        if (nozzle is { } start) line.Add(start);
        float previousAge = 0;
        for (int i = 0; i < drops.Count; i++)
        {
            var drop = drops[i];
            if (line.Count > 0 && HasGap(line[^1], drop, drop.aliveTime - previousAge)) return;
            line.Add(drop.position);
            previousAge = drop.aliveTime;
        }
        if (hitPoint is { } end) line.Add(end);
    }

    // Whether the stream is interrupted before a drop, because the nozzle was moved quickly. The line ends there.
    static bool HasGap(Vector3 previous, in Drop drop, float seconds) =>
        Vector3.Distance(previous, drop.position) > MinDropGap + 2 * seconds * drop.velocity.Length();

    struct Drop
    {
        public Vector3 position;
        public Vector3 velocity;
        public float aliveTime;
    }
}
