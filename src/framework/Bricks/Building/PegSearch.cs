namespace Mobbi;

/// <summary>Finds the peg that a brick should sit on: the nearest one on the screen, as a child sees it, that has room.</summary>
static class PegSearch
{
    /// <summary>How much of a brick has to be in sight, from its foot up.</summary>
    const float MinVisibleFraction = .5f;

    static readonly List<Vector2> pegsOnScreen = [];

    static BrickBuilding Building => BrickBuilding.Instance;

    /// <param name="position">Where the brick is held.</param>
    /// <returns>None if all pegs are too far away or have no room above them.</returns>
    public static PegAndHolePair? FindNearest(KiroBrick brick, Vector3 position, Camera camera)
    {
        var view = new ScreenProjection(camera);
        pegsOnScreen.Clear();
        foreach (var anchored in Building.AnchoredKiroBricks)
        {
            anchored.UpdateWorldOutline();
            if (anchored == brick) continue;
            foreach (var peg in brick.PegsOf(anchored)) pegsOnScreen.Add(view.ToScreen(peg.Position));
        }
        PegAndHolePair? best = null;
        float nearest = Building.SnappingScreenSqrDist;
        foreach (var hole in brick.holes)
        {
            var point = view.ToScreen(position + hole.LocalPosition);
            int i = 0;
            foreach (var anchored in Building.AnchoredKiroBricks)
            {
                // It may be part of the building itself, when it is only tapped.
                if (anchored == brick) continue;
                foreach (var peg in brick.PegsOf(anchored))
                {
                    float distance = Vector2.DistanceSquared(point, pegsOnScreen[i++]);
                    if (distance >= nearest || !HasRoomAt(peg.Position - hole.LocalPosition, brick)) continue;
                    best = new(peg, hole);
                    nearest = distance;
                }
            }
        }
        return best;
    }

    /// <summary>The lowest spot on pegs onto which a brick can fall from a point, and of several such the nearest to it.</summary>
    public static Vector3? FindBelow(Vector3 point, KiroBrick brick)
    {
        var loose = Building.LooseBricks.FindAll(other =>
            other != brick && other.IsAlive() && MathF.Abs(other.Transform.Position.Z - point.Z) < Grid.PegSpacing);
        // Those that are on their way down count as if they had landed.
        foreach (var other in loose) other.UpdateWorldOutline(other.Transform.Position.X, (other.FallTarget ?? other.Transform.Position).Y);
        foreach (var other in Building.AnchoredKiroBricks) other.UpdateWorldOutline();
        return (from below in Building.AnchoredKiroBricks.Concat(loose.Where(static other => other.FallTarget is not null))
                from peg in brick.PegsOf(below)
                from hole in brick.holes
                let spot = peg.Position - hole.LocalPosition + (below.FallTarget - below.Transform.Position ?? default)
                where spot.Y < point.Y && brick.ClampToReach(spot) == spot
                orderby MathF.Round(spot.Y, 1), MathF.Abs(spot.X - point.X)
                select (Vector3?)spot).FirstOrDefault(position => IsOpen(position!.Value));

        bool IsOpen(Vector3 position)
        {
            brick.UpdateWorldOutline(position.X, position.Y);
            if (!Building.IsInSight(brick.OutlineWorld, MinVisibleFraction)) return false;
            for (; position.Y < point.Y; position.Y += Grid.Layer)
            {
                brick.UpdateWorldOutline(position.X, position.Y);
                if (Building.OutlineCollidesAnchoredBricks(brick.OutlineWorld)
                    || loose.Exists(other => GeometryClasses.DoOutlinesCollide(brick.OutlineWorld, other.OutlineWorld))) return false;
            }
            return true;
        }
    }

    // It could stand there, and be put there: from above, or from the front.
    static bool HasRoomAt(Vector3 position, KiroBrick brick)
    {
        brick.UpdateWorldOutline(position.X, position.Y);
        if (!Building.IsInSight(brick.OutlineWorld, MinVisibleFraction)
            || Building.OutlineCollidesAnchoredBricks(brick.OutlineWorld)) return false;
        // One that falls may have been overtaken by what belongs on top of it.
        if (brick.FallTarget is not null || brick.SlidesInto(position)) return true;
        brick.UpdateWorldOutline(position.X, position.Y + Building.pegHeight);
        return !Building.OutlineCollidesAnchoredBricks(brick.OutlineWorld);
    }
}
