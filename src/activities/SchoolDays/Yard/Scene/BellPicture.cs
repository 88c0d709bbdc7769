namespace Mobbi.SchoolDays;

/// <summary>Picture for the school bell button, with sound waves while the bell rings.</summary>
static class BellPicture
{
    /// <summary>Creates the picture of the silent or ringing school bell.</summary>
    public static Texture Create(bool isRinging) => new Portrait
    {
        Width = 256, Yaw = 0, Pitch = 4, Crop = (new(0, .55f), 2.5f),
        Customise = sceneObject =>
        {
            Toy.Bell().Build(sceneObject.AddChild("Bell"));
            if (isRinging) sceneObject.AddPart("Ringing", soundWaves);
        },
    }.CreateTexture();

    /// <summary>3D model of the curved sound waves on either side of the ringing school bell.</summary>
    static readonly Model soundWaves = Model.Create(static mesh => mesh.SetPaint(Palette.Honey).ForBothSides(1, side =>
    {
        foreach (float radius in stackalloc[] { .82f, 1.06f }) DrawSoundWave(mesh, side, radius);
    }));

    /// <summary>Adds a curved sound wave beside the ringing school bell to the mesh.</summary>
    /// <param name="side">Side of the bell: 1 for right, -1 for left.</param>
    static void DrawSoundWave(MeshBuilder mesh, float side, float radius)
    {
        var arc = Enumerable.Range(-3, 7).Select(i =>
        {
            float angle = i * .16f;
            return new Vector3(side * radius * MathF.Cos(angle), .55f + radius * MathF.Sin(angle), 0);
        });
        mesh.AddTube(radius: .045f, segments: 8, [.. arc]);
    }
}
