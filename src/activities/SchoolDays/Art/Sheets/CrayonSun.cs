namespace Mobbi.SchoolDays;

/// <summary>Draws a crayon sun with rays all around it.</summary>
static class CrayonSun
{
    /// <summary>Draws a sun centred at the given position, in pixels.</summary>
    public static void Draw(CrayonPicture crayon, int x, int y, Colour colour)
    {
        const int RayCount = 10;
        crayon.FillArea($"M{x - 62} {y} a62 62 0 1 0 124 0 a62 62 0 1 0 -124 0 Z", colour);
        Vector2 centre = new(x, y);
        for (int i = 0; i < RayCount; i++)
        {
            var direction = Angle.Direction(i * 360 / RayCount);
            var start = centre + direction * 88;
            var end = centre + direction * 128;
            crayon.DrawLine(FormattableString.Invariant($"M{start.X} {start.Y} L{end.X} {end.Y}"), colour);
        }
    }
}
