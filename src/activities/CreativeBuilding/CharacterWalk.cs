namespace Mobbi.CreativeBuilding;

/// <summary>Brings off-screen characters back into view.</summary>
static class CharacterWalk
{
    /// <summary>
    /// Makes off-screen characters walk back into view, each to a different spot. Has no effect while their whole scene is off-screen.
    /// </summary>
    /// <param name="rightEdge">X coordinate of the right edge of the area that no menu covers, in pixels.</param>
    public static void WalkBackIntoView(IReadOnlyList<Animal> characters, Camera camera, float rightEdge)
    {
        float margin = Screen.Height * .06f;
        for (int i = 0; i < characters.Count; i++)
        {
            var character = characters[i];
            // While the other scene is shown, the main camera is that of the other scene.
            if (character.Object.Scene.SlideOffset != 0) continue;
            if (character.Seat is not null || !character.CanWalk() || character.Motions.IsMoving) continue;
            float x = camera.ToScreen(character.Transform.Position).X;
            float distance = Math.Clamp(x, margin, rightEdge - margin) - x;
            bool isAlmostInView = MathF.Abs(distance) <= margin / 2;
            if (!isAlmostInView) WalkAcrossScreen(character, camera, distance + 3 * i * MathF.CopySign(margin, distance));
        }
    }

    /// <summary>Makes a character walk sideways across the screen, and then turn to the camera.</summary>
    /// <param name="distance">Distance in pixels: positive to the right, negative to the left.</param>
    static void WalkAcrossScreen(Animal character, Camera camera, float distance)
    {
        var position = character.Transform.Position;
        var targetOnScreen = camera.ToScreen(position) + new Vector3(distance, 0, 0);
        character.Motions.GoTo(position with { X = camera.FromScreen(targetOnScreen).X },
            () => character.Motions.TurnTo(camera.Transform.Position));
    }
}
