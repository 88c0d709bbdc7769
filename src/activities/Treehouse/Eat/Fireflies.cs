namespace Mobbi.Treehouse;

/// <summary>Creates the swarm of fireflies above the campfire.</summary>
static class Fireflies
{
    /// <summary>Adds the swarm and the prefab for its fireflies.</summary>
    public static void AddTo(EatScene scene)
    {
        var swarm = scene.Add<FireFliesController>(new(0, 3.4f, -1.5f), name: "Fireflies");
        swarm.box = new(12, 4.5f, 1.5f);
        swarm.numFlies = 12;
        var fly = SubScene.MakeTemplate(scene.Add("Firefly"));
        fly.AddTouchArea(8f);
        swarm.flyTemplate = fly.Add<FireFly>(firefly =>
        {
            firefly.visual = fly.AddRenderer(ParticleArt.Glow, new Vector2(20));
            firefly.shineSeconds = 3;
        });
        swarm.flyTemplate.visual.Colour = new(1, .93f, .42f);
    }
}
