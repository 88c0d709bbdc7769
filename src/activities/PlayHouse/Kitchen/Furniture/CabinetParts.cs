using static Mobbi.PlayHouse.FurnitureExtensions;

namespace Mobbi.PlayHouse;

/// <summary>
/// Extension methods that add kitchen cabinet parts to a mesh. The origin of each piece of furniture is at its bottom centre, its front at
/// z = -0.5.
/// </summary>
static class CabinetParts
{
    /// <summary>Height of the kitchen worktops, in units.</summary>
    public const float WorktopHeight = .95f;

    static readonly Colour cream = new(0xFFF4DC);

    /// <summary>Adds a base cabinet with two doors and a worktop.</summary>
    public static void AddCounter(this MeshBuilder mesh, float width, Colour doors)
    {
        mesh.SetPaint(cream).AddStandingBox(new(width, WorktopHeight - .08f, 1), edgeRadius: .04f);
        mesh.SetPaint(Wood).AddStandingBox(0, WorktopHeight - .1f, -.02f, new(width, .1f, 1.08f), edgeRadius: .04f);
        mesh.ForBothSides(width / 4, x =>
        {
            mesh.SetPaint(doors).AddStandingBox(x, .1f, -.5f, new(width / 2 - .08f, WorktopHeight - .28f, .07f), edgeRadius: .035f);
            mesh.SetPaint(Palette.Milk).AddSphere(new(MathF.CopySign(.12f, x), .62f, -.57f), radius: .045f, detail: 3);
        });
    }

    /// <summary>Adds a cabinet with an open-fronted compartment.</summary>
    /// <param name="inside">Paint for the back and floor of the compartment.</param>
    public static void AddCabinet(this MeshBuilder mesh, CabinetShape shape, Colour colour, Paint inside)
    {
        var (width, bottom, shelf, ceiling, top) = shape;
        mesh.SetPaint(colour).AddStandingBox(0, bottom, 0, new(width, shelf - bottom - .01f, 1), edgeRadius: .06f);
        mesh.AddStandingBox(0, ceiling, 0, new(width, top - ceiling, 1), edgeRadius: .07f);
        mesh.ForBothSides(width / 2 - .05f,
            x => mesh.AddStandingBox(x, shelf - .1f, 0, new(.1f, ceiling - shelf + .2f, .98f), edgeRadius: .04f));
        mesh.SetPaint(inside).AddStandingBox(0, shelf - .05f, .4f, new(width - .14f, ceiling - shelf + .1f, .08f), edgeRadius: .02f);
        mesh.AddStandingBox(0, shelf - .04f, 0, new(width - .18f, .04f, .92f), edgeRadius: .015f);
    }

    /// <summary>Adds a vertical door handle with its ends bent towards the door.</summary>
    public static void AddDoorHandle(this MeshBuilder mesh, float radius, float x, float bottom, float top, float doorZ, float gripZ)
    {
        const float Bend = .05f;
        mesh.AddTube(radius, segments: 8, new(x, bottom, doorZ), new(x, bottom + Bend, gripZ), new(x, top - Bend, gripZ),
            new(x, top, doorZ));
    }
}
