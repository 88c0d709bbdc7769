using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SteamTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Steam_rises_from_surfaces_that_face_up()
    {
        var steam = AddSteamingPot();
        for (int i = 0; i < 50; i++) Assert.True(steam.GetRandomPointOnMeshWithNormalPointingUpIsh().Y > 0);
    }

    [Fact]
    public void Steam_rises_until_it_is_stopped()
    {
        var steam = AddSteamingPot();
        steam.StartSteam();
        play.Wait(1.5f);
        Assert.InRange(CountPuffs(), 7, 9);

        steam.StopSteam();
        play.Wait(1);
        Assert.InRange(CountPuffs(), 1, 5);

        play.Wait(1);
        Assert.Equal(0, CountPuffs());
    }

    [Fact]
    public void Burst_emits_several_puffs_at_once()
    {
        AddSteamingPot().Burst();
        play.Wait(.3f);
        Assert.InRange(CountPuffs(), 6, 8);
    }

    [Fact]
    public void Steam_also_rises_from_an_object_whose_surfaces_all_face_down()
    {
        var lid = new SceneObject(name: "Lid");
        Vertex[] vertices = [.. Enumerable.Range(0, 3).Select(i => new Vertex(new(i, 0, i * i), new(0, -1, .1f * i), Paint.Tinted))];
        var steam = AddSteam(lid, Model.Create(_ => new Mesh(vertices, [0, 1, 2])));
        play.Wait(Time.FrameSeconds);
        Assert.Contains(vertices, vertex => vertex.Position == steam.GetRandomPointOnMeshWithNormalPointingUpIsh());
    }

    static SceneObject CreatePuff()
    {
        var puff = new SceneObject(name: "Puff", isActive: false);
        var cotton = puff.AddChild("Cotton");
        var renderer = cotton.Add<ModelRenderer>();
        puff.Add<SteamParticle>(particle =>
        {
            particle.particleTransform = cotton.Transform;
            particle.particleRenderer = renderer;
        });
        return puff;
    }

    static Steam AddSteam(SceneObject sceneObject, Model surface) => sceneObject.Add<Steam>(steam =>
    {
        steam.spawnMesh = surface;
        steam.steamParticlePrefab = CreatePuff();
    });

    Steam AddSteamingPot()
    {
        var pot = new SceneObject(name: "Pot") { Transform = { Position = new(2, 0, 0) } };
        var steam = AddSteam(pot, Model.Create(static mesh => mesh.AddBox(new(1, 1, 1), edgeRadius: .1f)));
        play.Wait(Time.FrameSeconds);
        return steam;
    }

    static int CountPuffs() => Scenes.FindAll<SteamParticle>().Count(puff => puff.particleRenderer.IsEnabled);
}
