namespace Mobbi;

/// <summary>Drops of a water jet, sorted by their distance from the nozzle. They fly freely, and form a line without gaps.</summary>
sealed class WaterDrops
{
    /// <summary>Maximum number of points of the line: all drops, the nozzle, and the point where the jet hits an object.</summary>
    public const int MaxLinePoints = MaxDrops + 2;

    const int MaxDrops = 64;

    /// <summary>Distance between the first drop and the nozzle, in units, above which further drops are emitted.</summary>
    const float MinDropGap = .4f;

    NonAllocCollection<Drop> drops = new(MaxDrops);

    struct Drop
    {
        public Vector3 position;
        public Vector3 velocity;
        public float aliveTime;
    }

    public int Count => drops.Count;

    /// <summary>Position and velocity of the drop nearest to the nozzle, or null if there is no water.</summary>
    public (Vector3 Position, Vector3 Velocity)? Newest => drops.Count > 0 ? (drops[0].position, drops[0].velocity) : null;

    public void Clear() => drops.Clear();

    /// <summary>Emits a drop at the nozzle if there is room for it.</summary>
    public void Emit(Vector3 nozzle, Vector3 velocity)
    {
        bool hasRoom = drops.Count == 0 || drops.Count < MaxDrops && Vector3.Distance(drops.Last.position, nozzle) > MinDropGap;
        if (hasRoom) drops.Unshift(new() { position = nozzle, velocity = velocity });
    }

    /// <summary>Moves all drops by one frame.</summary>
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

    /// <summary>Removes all drops behind one that is too old or hits an object. Returns the hit, or null.</summary>
    /// <param name="maxAge">Lifetime of a drop, in seconds.</param>
    public RayHit? TrimAtHit(float maxAge, uint collisionMask)
    {
        for (int i = 0; i < drops.Count; i++)
        {
            if (drops[i].aliveTime > maxAge) drops.PopFrom(i);
            if (i == 0) continue;
            if (Physics.LineCast(drops[i - 1].position, drops[i].position, collisionMask) is not { } hit) continue;
            drops.PopFrom(i - 1);
            return hit;
        }
        return null;
    }

    /// <summary>Writes the points of the jet, from the nozzle through all drops to an object that it hits. Returns their number.</summary>
    /// <param name="nozzle">Position of the nozzle, or null if the water has been turned off.</param>
    public int WriteLine(Span<Vector3> line, Vector3? nozzle, Vector3? hitPoint)
    {
        int count = 0;
        if (nozzle is { } start) line[count++] = start;
        float previousAge = 0;
        for (int i = 0; i < drops.Count; i++)
        {
            var drop = drops[i];
            if (count > 0 && IsTorn(line[count - 1], drop, drop.aliveTime - previousAge)) return count;
            line[count++] = drop.position;
            previousAge = drop.aliveTime;
        }
        if (hitPoint is { } end) line[count++] = end;
        return count;
    }

    // Whether there is a gap between a drop and the previous point of the line, because the nozzle was moved quickly. The line ends there.
    static bool IsTorn(Vector3 previous, in Drop drop, float seconds) =>
        Vector3.Distance(previous, drop.position) > MinDropGap + 2 * seconds * drop.velocity.Length();
}
