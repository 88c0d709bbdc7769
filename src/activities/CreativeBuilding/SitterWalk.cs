namespace Mobbi.CreativeBuilding;

/// <summary>Brings characters back that have left the view.</summary>
static class SitterWalk
{
    /// <summary>Makes characters outside the view walk back into it, each to a different place.</summary>
    /// <param name="rightEdge">Right edge of the part of the screen that no menu covers, as an x coordinate in pixels.</param>
    public static void GoBackIntoView(IReadOnlyList<Animal> sitters, Camera camera, float rightEdge)
    {
        float margin = Screen.Height * .06f;
        for (int i = 0; i < sitters.Count; i++)
        {
            var sitter = sitters[i];
            if (sitter.Seat is not null || !sitter.CanWalk() || sitter.Motions.IsMoving) continue;
            float x = camera.ToScreen(sitter.Transform.Position).X;
            float distance = Math.Clamp(x, margin, rightEdge - margin) - x;
            bool isAlmostInView = MathF.Abs(distance) <= margin / 2;
            if (!isAlmostInView) WalkAcrossScreen(sitter, camera, distance + 3 * i * MathF.CopySign(margin, distance));
        }
    }

    /// <summary>Makes a character walk sideways across the screen, and then turn to the camera.</summary>
    /// <param name="distance">Distance in pixels. Positive to the right, negative to the left.</param>
    static void WalkAcrossScreen(Animal sitter, Camera camera, float distance)
    {
        var position = sitter.Transform.Position;
        var targetOnScreen = camera.ToScreen(position) + new Vector3(distance, 0, 0);
        sitter.Motions.GoTo(position with { X = camera.FromScreen(targetOnScreen).X },
            () => sitter.Motions.TurnTo(camera.Transform.Position));
    }
}
