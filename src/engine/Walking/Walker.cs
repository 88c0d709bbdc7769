namespace Toybox;

/// <summary>
/// Walks its object over the <see cref="WalkArea"/> of its scene: around obstacles, past other walkers, and exactly to where it was sent.
/// Code may also move the object; it walks on from there.
/// </summary>
public sealed class Walker : Component
{
    /// <summary>Its place in the line of updates: after play has said where to go.</summary>
    internal const int Turn = 9000;

    /// <summary>A target that moves no further than this costs no new search.</summary>
    const float Stretchable = 1.5f;

    /// <summary>Seconds without coming any nearer after which it gets impatient, even if it moves.</summary>
    const float MostDawdling = 2;

    readonly List<Vector2> corners = [];
    WalkArea? area;
    Vector2 searched, velocity;
    Vector3 destination;
    int next;
    float lost, nearest = float.PositiveInfinity, dawdled;
    bool hasGivenUp;

    /// <summary>Units a second at most.</summary>
    public float Speed { get; set; } = 2;

    /// <summary>How fast its speed changes, in units a second each second.</summary>
    public float Acceleration { get; set; } = 12;

    /// <summary>Degrees a second at which it turns to where it walks; 0 leaves its rotation alone.</summary>
    public float TurnSpeed { get; set; } = 480;

    /// <summary>Others keep out of it.</summary>
    public float Radius { get; set; } = .4f;

    /// <summary>Whoever has the higher number gives way; with equal ones both do.</summary>
    public int Priority { get; set; } = 50;

    /// <summary>It stops as soon as it is so near.</summary>
    public float StoppingDistance { get; set; }

    /// <summary>Slows down before it arrives. Switch it off for those who are sent on and on.</summary>
    public bool SlowsDown { get; set; } = true;

    /// <summary>Stands still, and remembers where it wanted to go.</summary>
    public bool IsStopped { get; set; }

    /// <summary>Where it was last sent. Setting it sends it off.</summary>
    public Vector3 Destination
    {
        get => destination;
        set
        {
            if (destination != value)
            {
                (nearest, dawdled) = (float.PositiveInfinity, 0);
                if (hasGivenUp) Patience = 1;
            }
            (destination, hasGivenUp) = (value, false);
            IsPathPending = true;
            Question++;
            Ask();
        }
    }

    /// <summary>It has been sent somewhere and does not know the way yet.</summary>
    public bool IsPathPending { get; private set; }

    /// <summary>It is on its way, or would be if it were not stopped.</summary>
    public bool HasPath => next < corners.Count;

    /// <summary>The turns that are still ahead, and the end.</summary>
    public IEnumerable<Vector3> Corners => corners.Skip(next).Select(corner => corner.Raise(Transform.Position.Y));

    /// <summary>Along the way that it knows; 0 when it has arrived, endless while it does not know the way.</summary>
    public float RemainingDistance => IsPathPending ? float.PositiveInfinity : Rest(Transform.Position.Flat());

    /// <summary>It knows the way, and is as near to its end as it has to be.</summary>
    public bool HasArrived => RemainingDistance <= StoppingDistance;

    /// <summary>How it moves now, in units a second.</summary>
    public Vector3 Velocity
    {
        get => velocity.Raise();
        set => velocity = value.Flat();
    }

    internal Vector2 Place { get; private set; }

    internal Vector2 Goal => destination.Flat();

    /// <summary>Counts how often it has been sent somewhere.</summary>
    internal int Question { get; private set; }

    internal bool HasAsked { get; set; }

    /// <summary>
    /// 1 keeps all distance, 0 hardly any, -1 none: whoever gets nowhere for a while goes first, then makes himself thin, and at last slips
    /// through those who only stand there.
    /// </summary>
    internal float Patience { get; private set; } = 1;

    protected override int Order => Turn;

    /// <summary>Puts it elsewhere, where it stands and has nowhere to go.</summary>
    public void JumpTo(Vector3 place)
    {
        Transform.Position = place;
        Place = place.Flat();
        Forget();
    }

    /// <summary>Gives up where it wanted to go, and stands. Sent there again, it is as impatient as before.</summary>
    public void Forget()
    {
        var (patience, best, wasted) = (Patience, nearest, dawdled);
        Arrive();
        (Patience, nearest, dawdled) = (patience, best, wasted);
        (IsPathPending, hasGivenUp) = (false, true);
    }

    /// <summary>Takes the way that it asked for: its beginning, its turns and its end.</summary>
    internal void Follow(params ReadOnlySpan<Vector2> way)
    {
        corners.Clear();
        corners.AddRange(way);
        // It begins where it stands, unless it has to step out of an obstacle first.
        next = way.Length > 0 && way[0] == Place ? 1 : 0;
        searched = way.Length > 0 ? way[^1] : Place;
        IsPathPending = false;
    }

    /// <summary>Leads the old way to a target that has only moved a little.</summary>
    internal bool Stretch(WalkGrid grid, Vector2 end)
    {
        if (corners.Count - next < 2 || Vector2.Distance(searched, end) > Stretchable) return false;
        if (!grid.IsClear(Place, corners[next]) || !grid.IsClear(corners[^2], end)) return false;
        corners[^1] = end;
        IsPathPending = false;
        return true;
    }

    protected override void OnEnabled()
    {
        (HasAsked, area, Place) = (false, null, Transform.Position.Flat());
        // It may have been carried meanwhile.
        (Patience, nearest, dawdled) = (1, float.PositiveInfinity, 0);
        if (IsPathPending) Ask();
    }

    protected override void OnDisabled()
    {
        area?.Walkers.Remove(this);
        area = null;
        Forget();
    }

    protected override void OnUpdate()
    {
        FindArea();
        Place = Transform.Position.Flat();
        float time = Time.Delta;
        if (time == 0) return;
        var wish = IsStopped || !HasPath ? default : Head(time);
        if (wish == default && velocity == default) return;

        if (wish != default && area is not null) wish = Avoidance.Choose(this, wish, area);
        var change = wish - velocity;
        // On the last bit it may turn on the spot, or it could circle its goal for ever.
        bool isNear = wish != default && next == corners.Count - 1 && Vector2.DistanceSquared(Place, corners[next]) < .25f;
        float most = isNear ? float.MaxValue : Acceleration * time;
        velocity = change.LengthSquared() <= most * most ? wish : velocity + Vector2.Normalize(change) * most;
        var before = Place;
        if (velocity != default) Step(time);
        bool isStuck = HasPath && !IsStopped && (Vector2.Distance(before, Place) < .2f * Speed * time || IsDawdling(time));
        bool isHeldUp = Patience < 1 && Avoidance.IsBesideIdler(this, area);
        if (isStuck && Patience > 0) Patience = MathF.Max(Patience - time / 2, 0);
        else if (isStuck && isHeldUp) Patience = MathF.Max(Patience - time / 4, -1);
        // It does not calm down before it is past him.
        else if (!isStuck && !isHeldUp) Patience = MathF.Min(Patience + time / 4, 1);
        if (HasPath && !IsStopped && StoppingDistance > 0 && Rest(Place) <= StoppingDistance) Arrive();
    }

    // Whoever dances to and fro before somebody who stands in a gap gets nowhere either. Those who walk will be gone soon.
    bool IsDawdling(float time)
    {
        float rest = Rest(Place);
        if (rest < nearest - .1f) (nearest, dawdled) = (rest, 0);
        else dawdled += time;
        return dawdled > MostDawdling && Avoidance.IsBesideIdler(this, area);
    }

    // Which way and how fast it would like to go.
    Vector2 Head(float time)
    {
        // Whoever sees a later turn cuts the corner. One that is all but reached is passed, even if something now stands behind it.
        while (next < corners.Count - 1
            && (Vector2.Distance(Place, corners[next]) <= Speed * time || area?.Grid.IsClear(Place, corners[next + 1]) == true)) next++;
        // Pushed aside, it may have lost sight of its way.
        lost = area?.Grid is { } grid && grid.IsFree(Place) && !grid.IsClear(Place, corners[next]) ? lost + time : 0;
        if (lost > .2f && !HasAsked)
        {
            (lost, IsPathPending) = (0, true);
            Question++;
            Ask();
        }
        float rest = Rest(Place) - StoppingDistance;
        if (rest <= 0)
        {
            Arrive();
            return default;
        }
        float speed = SlowsDown ? MathF.Min(Speed, MathF.Sqrt(2 * Acceleration * rest)) : Speed;
        var way = corners[next] - Place;
        float length = way.Length();
        if (next == corners.Count - 1 && length <= speed * time && Avoidance.HasRoom(this, corners[next], area))
        {
            Put(corners[next]);
            Arrive();
            return default;
        }
        return length < 1e-6f ? default : way / length * speed;
    }

    void Step(float time)
    {
        var there = Avoidance.KeepClear(this, Place + velocity * time, area);
        // Along a wall rather than into it.
        if (area?.Grid is { } grid && !grid.IsFree(there) && grid.IsFree(Place))
        {
            Vector2 aside = new(there.X, Place.Y), ahead = new(Place.X, there.Y);
            there = grid.IsFree(aside) ? aside : grid.IsFree(ahead) ? ahead : Place;
        }
        if (TurnSpeed > 0 && velocity.LengthSquared() > .01f) Face(velocity, time);
        Put(there);
    }

    void Face(Vector2 way, float time)
    {
        var ahead = Transform.Forward;
        float now = MathF.Atan2(ahead.X, ahead.Z), most = float.DegreesToRadians(TurnSpeed) * time;
        float turn = Math.Clamp(MathF.IEEERemainder(MathF.Atan2(way.X, way.Y) - now, MathF.Tau), -most, most);
        Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, now + turn);
    }

    void Put(Vector2 place)
    {
        Place = place;
        Transform.Position = place.Raise(area?.Height ?? Transform.Position.Y);
    }

    void Arrive()
    {
        corners.Clear();
        (next, velocity, Patience) = (0, default, 1);
        (nearest, dawdled) = (float.PositiveInfinity, 0);
    }

    float Rest(Vector2 from)
    {
        float length = 0;
        for (int i = next; i < corners.Count; i++)
        {
            length += Vector2.Distance(from, corners[i]);
            from = corners[i];
        }
        return length;
    }

    void Ask()
    {
        if (HasAsked || !IsActiveAndEnabled) return;
        FindArea();
        if (area is null)
        {
            Follow(Transform.Position.Flat(), Goal);
            return;
        }
        HasAsked = true;
        area.Ask(this);
    }

    void FindArea()
    {
        if (area is { IsActiveAndEnabled: true }) return;
        area = WalkArea.Of(Object.Scene);
        area?.Walkers.Add(this);
    }
}
