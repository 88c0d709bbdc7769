namespace Mobbi.RescueAdventure;

/// <summary>Box on the fire engine's deck that the fireman Durrin stands on. All dimensions are in toy units.</summary>
static class TruckPerch
{
    /// <summary>X coordinate of the box's centre, in toy units.</summary>
    public const float X = -.1f;

    /// <summary>Height of the top of the box above the ground, in toy units.</summary>
    public const float Height = 4.65f;

    /// <summary>Adds the box to the mesh of the fire engine.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        const float Z = .35f;
        Vector3 size = new(2.9f, Height - TruckBody.DeckHeight, 2.5f);
        mesh.SetPaint(Palette.Honey.WithGloss(.5f)).AddStandingBox(X, TruckBody.DeckHeight, Z, size, edgeRadius: .16f);
        mesh.SetPaint(TruckColours.Steel).AddStandingBox(X, Height - .08f, Z, new(3.05f, .14f, 2.65f), edgeRadius: .05f);
    }
}
