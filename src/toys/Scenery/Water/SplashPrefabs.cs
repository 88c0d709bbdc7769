using Mobbi.VyxWater;
using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>Prefabs of crown-shaped water splashes.</summary>
public static class SplashPrefabs
{
    static readonly Model crown = Model.Create(DrawCrown);

    /// <summary>
    /// Creates the prefab (an inactive object) of a crown-shaped water splash. The splash deactivates itself when it ends, as
    /// <see cref="SplashController"/> requires.
    /// </summary>
    public static SceneObject CreateSplashCrown(Transform parent)
    {
        var splash = CreateLastingSplashCrown(parent);
        splash.Add<Splash>();
        return splash;
    }

    /// <summary>
    /// Creates the prefab (an inactive object) of a crown-shaped water splash that does not deactivate itself when its animation ends.
    /// </summary>
    internal static SceneObject CreateLastingSplashCrown(Transform? parent = null)
    {
        var splash = new SceneObject(name: "Splash", parent, isActive: false);
        var visual = splash.AddChild("Crown");
        visual.Add<ModelRenderer>().Model = crown;
        visual.Add<Animator>(static animator => animator.Controller = ObjectControllers.Splashing);
        return splash;
    }

    /// <summary>Prefab of the controller for the water splashes in a scene. Add one to each scene with water.</summary>
    public static InteractiveToy Splashes { get; } = new("Splashes", static sceneObject => sceneObject.Add<SplashController>(controller =>
    {
        controller.splashPrefab = CreateSplashCrown(sceneObject.Transform);
        controller.genericSplashClips = [Sound.GetClip("sfx_default_splash"), Sound.GetClip("default_splash")];
    }));

    static void DrawCrown(MeshBuilder mesh)
    {
        const float HighJet = 1.15f, LowJet = .85f;
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .45f).WithGloss(1);
        foreach (var (i, direction) in Angle.Directions(8, startAngle: 10).Index()) DrawJet(mesh, direction, i % 2 == 0 ? HighJet : LowJet);
        DrawFoamRing(mesh);
    }

    // Draws a jet of the splash crown, which leans outwards and has a drop at its tip.
    static void DrawJet(MeshBuilder mesh, Vector2 direction, float height)
    {
        mesh.AddTube(segments: 7, t => .17f - .13f * t,
            direction.AtRadius(.42f, -.1f), direction.AtRadius(.56f, height * .5f), direction.AtRadius(.85f, height));
        mesh.AddSphere(direction.AtRadius(.92f, height + .12f), radii: new(.11f), detail: 4);
    }

    static void DrawFoamRing(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.WithGloss(.8f);
        mesh.AddRevolved(segments: 24, edgeRadius: .05f, new(.3f, 0), new(.62f, 0), new(.66f, .12f), new(.5f, .16f), new(.34f, .1f));
    }
}
