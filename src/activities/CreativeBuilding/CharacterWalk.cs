namespace Mobbi.CreativeBuilding;

/// <summary>Makes characters walk to where the player can see and touch them.</summary>
static class CharacterWalk
{
    /// <summary>Minimum distance between two characters on the ground, in units. Their heads are almost as wide.</summary>
    const float MinDistance = 1.5f;

    /// <summary>
    /// Makes off-screen characters walk back into view, each to a different spot. Those with their back to the player turn around.
    /// </summary>
    /// <param name="rightEdge">X coordinate of the right edge of the area that no menu covers, in pixels.</param>
    public static void WalkBackIntoView(IReadOnlyList<Animal> characters, Camera camera, float rightEdge)
    {
        float margin = Screen.Height * .06f;
        for (int i = 0; i < characters.Count; i++)
        {
            var character = characters[i];
            if (!IsStanding(character)) continue;
            float x = camera.ToScreen(character.Transform.Position).X;
            float distance = Math.Clamp(x, margin, rightEdge - margin) - x;
            bool isAlmostInView = MathF.Abs(distance) <= margin / 2;
            if (!isAlmostInView) WalkAcrossScreen(character, camera, distance + 3 * i * MathF.CopySign(margin, distance));
            else if (character.IsIdle() && ShowsBack(character, camera)) character.Motions.TurnTo(camera.Transform.Position);
        }
    }

    // Characters are dropped in the direction in which the player has dragged them. A tap can stop them from turning back.
    static bool ShowsBack(Animal character, Camera camera) => Vector3.Dot(character.Transform.Forward, camera.Transform.Forward) > 0;

    /// <summary>Makes a character walk sideways across the screen, and then turn to the camera.</summary>
    /// <param name="distance">Distance in pixels: positive to the right, negative to the left.</param>
    static void WalkAcrossScreen(Animal character, Camera camera, float distance)
    {
        var targetOnScreen = camera.ToScreen(character.Transform.Position) + new Vector3(distance, 0, 0);
        WalkTo(character, camera, camera.FromScreen(targetOnScreen).X);
    }

    static void WalkTo(Animal character, Camera camera, float x) =>
        character.Motions.GoTo(character.Transform.Position with { X = x }, () => character.Motions.TurnTo(camera.Transform.Position));

    /// <summary>
    /// Makes characters step aside if they stand inside each other, for example after they have jumped off the same tower.
    /// </summary>
    public static void StepApart(IReadOnlyList<Animal> characters, Camera camera)
    {
        foreach (var character in characters)
        {
            bool mustMove = characters.Any(other => other != character && AreTooClose(character, other) && HasToMakeRoom(character, other));
            if (mustMove) WalkTo(character, camera, FindFreeX(character));
        }

        // Returns the x coordinate closest to the centre of the view that is beside another character and not too close to any.
        float FindFreeX(Animal character)
        {
            // An animal is longer than its head is wide.
            const float Spacing = 1.3f * MinDistance;
            float[] others = [.. characters.Where(other => other != character).Select(static other => other.Transform.Position.X)];
            return others.Select(static x => x - Spacing).Concat(others.Select(static x => x + Spacing))
                .Where(x => Array.TrueForAll(others, other => MathF.Abs(x - other) >= MinDistance))
                .MinBy(x => MathF.Abs(x - camera.Transform.Position.X));
        }

        // A character on the ground makes room for one on a perch. On the same level, the character that is closer to the centre of the
        // view moves, so that the other one is not pushed off the screen.
        bool HasToMakeRoom(Animal character, Animal other)
        {
            const float LevelTolerance = .1f;
            float height = character.Transform.Position.Y - other.Transform.Position.Y;
            if (MathF.Abs(height) > LevelTolerance) return height < 0;
            return GetDistanceFromCentre(character) <= GetDistanceFromCentre(other);
        }

        float GetDistanceFromCentre(Animal character) => MathF.Abs(character.Transform.Position.X - camera.Transform.Position.X);
    }

    static bool AreTooClose(Animal character, Animal other)
    {
        var offset = character.Transform.Position - other.Transform.Position;
        return (offset with { Y = 0 }).Length() < MinDistance && IsStanding(character) && IsStanding(other);
    }

    // While another scene is shown, the main camera is that of the other scene, so the characters stay where they are.
    static bool IsStanding(Animal character) => character.Seat is null && character.CanWalk() && !character.Motions.IsMoving
        && character.Object.Scene.SlideOffset == 0;
}
