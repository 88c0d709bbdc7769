namespace Mobbi.TrainSetGo;

/// <summary>Sand, moss and mud as they lie on the ground.</summary>
static class Patches
{
    /// <summary>A flat oval with a wavy rim.</summary>
    /// <param name="turn">Lets the waves begin elsewhere, in degrees.</param>
    public static void Patch(this MeshBuilder builder, Vector2 radii, float high, float turn = 0)
    {
        int parts = builder.Steps(64, 32);
        var rim = Enumerable.Range(0, parts).Select(i => 360f * i / parts)
            .Select(angle => Angle.Way(angle) * radii * (1 + .06f * Angle.Way(angle * 5 + turn).X + .04f * Angle.Way(angle * 3 - turn).Y));
        using (builder.At(Vector3.Zero, pitch: 90)) builder.Cutout(Outline.Curve([.. rim]), 2 * high, high * .6f);
    }
}
