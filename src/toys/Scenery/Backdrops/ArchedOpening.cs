namespace Toybox.Toys.Scenery;

/// <summary>Arched door or window of a <see cref="TownHouse"/>, with a white frame.</summary>
/// <param name="Bottom">Height of the lower edge above the floor of the storey, in units.</param>
readonly record struct ArchedOpening(float Bottom, float Height, Paint Inside)
{
    const float HalfWidth = .46f;
    const float HalfFrameWidth = .6f;

    public void Draw(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, Bottom, 0), pitch: -90);
        Vector2 archCentre = new(0, Height - .45f);
        mesh.Paint = Inside;
        mesh.AddMotif(archCentre, CreateArch(HalfWidth), y: .06f);
        mesh.Paint = Palette.Milk.WithGloss(.2f);
        mesh.AddMotif(archCentre, CreateArch(HalfFrameWidth), y: .03f);
    }

    // Returns the outline of the opening, relative to the centre of its arch.
    IEnumerable<Vector2> CreateArch(float halfWidth)
    {
        float foot = -Height + .95f - halfWidth;
        var arch = Angle.DirectionsBetween(0, 180, steps: 6).Select(direction => direction * halfWidth);
        return [new(-halfWidth, foot), new(halfWidth, foot), .. arch];
    }
}
