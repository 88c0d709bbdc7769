namespace Toybox;

/// <summary>How walkers keep out of each other's way: they look a moment ahead, and never step into anybody.</summary>
static class Avoidance
{
    /// <summary>Seconds that they look ahead.</summary>
    const float Horizon = 1;

    /// <summary>Between two who pass.</summary>
    const float Air = .08f;

    /// <summary>Even slim ones who look ahead may stop so far from somebody who bars their way.</summary>
    const float Close = .8f;

    const int MostNear = 10;

    static readonly Walker[] near = Scratch.Array<Walker>(MostNear);
    static readonly float[] gaps = new float[MostNear];

    // Straight on, then ever further aside; first to the right, so that two who meet do not dance.
    static readonly Vector2[] turns = [.. new[] { 0f, -18, 18, -36, 36, -58, 58, -85, 85, -120, 120 }.Select(Angle.Direction)];

    static readonly float[] paces = [1, .55f];

    /// <summary>The way nearest to the wished one on which nobody is met soon.</summary>
    public static Vector2 Choose(Walker self, Vector2 wish, WalkArea area)
    {
        int count = FindNear(self, area, wish.Length());
        if (count == 0) return wish;
        float best = Danger(self, wish, count);
        if (best == 0) return wish;
        float speed = wish.Length();
        var choice = wish;
        foreach (float pace in paces)
            foreach (var turn in turns)
            {
                var way = new Vector2(wish.X * turn.X - wish.Y * turn.Y, wish.X * turn.Y + wish.Y * turn.X) * pace;
                float cost = Vector2.Distance(way, wish) / speed;
                if (cost >= best) continue;
                if (!area.Grid.IsFree(self.Place + way * .3f)) cost += 4;
                cost += Danger(self, way, count);
                if (cost < best) (best, choice) = (cost, way);
            }
        return choice;
    }

    /// <summary>Where a step ends if nobody may be touched.</summary>
    public static Vector2 KeepClear(Walker self, Vector2 there, WalkArea? area)
    {
        if (area is null) return there;
        var from = self.Place;
        // Who makes room for one may bump into another.
        for (int round = 0; round < 3; round++)
        {
            bool isClear = true;
            foreach (var other in area.Walkers)
            {
                if (other == self) continue;
                float room = (self.Radius + other.Radius) * Thin(self);
                var away = there - other.Place;
                float distance = away.LengthSquared();
                if (distance >= room * room || distance >= Vector2.DistanceSquared(from, other.Place)) continue;
                isClear = false;
                distance = MathF.Sqrt(distance);
                there = other.Place + (distance < 1e-4f ? Vector2.UnitX : away / distance) * room;
            }
            if (isClear) return there;
        }
        return from;
    }

    /// <summary>Whether it can stand there without touching anybody.</summary>
    public static bool HasRoom(Walker self, Vector2 there, WalkArea? area)
    {
        if (area is null || self.Patience <= 0) return true;
        foreach (var other in area.Walkers)
            if (other != self && Vector2.Distance(there, other.Place) < (self.Radius + other.Radius) * Thin(self) - 1e-3f) return false;
        return true;
    }

    /// <summary>Whether somebody stands near it who has nowhere to go, or has lost all patience as well: two who meet in a gap.</summary>
    public static bool IsBesideIdler(Walker self, WalkArea? area)
    {
        if (area is null) return false;
        foreach (var other in area.Walkers)
            if (other != self && (!other.HasPath || other.Patience <= 0)
                && Vector2.Distance(self.Place, other.Place) < MathF.Max(2 * (self.Radius + other.Radius), Close)) return true;
        return false;
    }

    static float Thin(Walker self) => self.Patience < 0 ? .75f * (1 + self.Patience) : MathF.Min(1, .75f + self.Patience * 2);

    static bool GoesFirst(Walker one, Walker other) =>
        one.Priority < other.Priority || one.Priority == other.Priority && one.Patience < other.Patience - .15f;

    // The nearest ones, the very nearest first.
    static int FindNear(Walker self, WalkArea area, float speed)
    {
        int count = 0;
        foreach (var other in area.Walkers)
        {
            float reach = self.Radius + other.Radius + (speed + other.Speed) * Horizon;
            float gap = Vector2.DistanceSquared(self.Place, other.Place);
            if (other == self || gap > reach * reach || count == MostNear && gap >= gaps[^1]) continue;
            // He who goes first does not look out for those who give way, as long as they can.
            if (GoesFirst(self, other) && other.Velocity != default) continue;
            int at = count < MostNear ? count++ : MostNear - 1;
            for (; at > 0 && gaps[at - 1] > gap; at--) (near[at], gaps[at]) = (near[at - 1], gaps[at - 1]);
            (near[at], gaps[at]) = (other, gap);
        }
        return count;
    }

    // 0 if nobody is met within the horizon, more the sooner somebody is.
    static float Danger(Walker self, Vector2 way, int count)
    {
        float worst = 0;
        for (int i = 0; i < count; i++)
        {
            var other = near[i];
            var velocity = other.Velocity.Flat();
            // Of two equals each makes half of the way round.
            var closing = GoesFirst(other, self) || velocity == default ? way - velocity : 2 * way - self.Velocity.Flat() - velocity;
            float soon = Meet(other.Place - self.Place, closing,
                (self.Radius + other.Radius) * Thin(self) + Air * MathF.Min(1, 1 + self.Patience));
            if (soon < Horizon) worst = MathF.Max(worst, .6f * (Horizon / (soon + .1f) - Horizon / (Horizon + .1f)));
        }
        return worst;
    }

    // Seconds until something that comes closer is only so far away.
    static float Meet(Vector2 gap, Vector2 closing, float room)
    {
        float nearing = Vector2.Dot(gap, closing);
        if (nearing <= 0) return float.PositiveInfinity;
        float between = gap.LengthSquared() - room * room;
        if (between <= 0) return 0;
        float speed = closing.LengthSquared(), inside = nearing * nearing - speed * between;
        return inside < 0 ? float.PositiveInfinity : (nearing - MathF.Sqrt(inside)) / speed;
    }
}
