namespace Mobbi.SpaceShuttle;

/// <summary>Fades out the lines and the picture of a constellation.</summary>
static class SkyFade
{
    /// <summary>Fades out a line or a picture, and then calls an action that removes it.</summary>
    public static void FadeOut(this FlatRenderer renderer, Action remove)
    {
        const float Seconds = .5f;
        Tweening.Kill(renderer);
        var colour = renderer.Colour;
        Tweening.FromTo(renderer, colour.Alpha, 0, Seconds, alpha => renderer.Colour = colour.WithAlpha(alpha)).WhenDone(remove);
    }
}
