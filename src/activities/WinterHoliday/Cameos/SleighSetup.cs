namespace Mobbi.WinterHoliday;

/// <summary>Adds Santa's sleigh to a scene. The sleigh crosses the screen from time to time.</summary>
static class SleighSetup
{
    /// <summary>Adds a sleigh with Santa and a reindeer to a scene.</summary>
    /// <param name="controller">Controller of the sub-scene. The sleigh only crosses the screen while this sub-scene is active.</param>
    public static T AddSleigh<T>(this Scene scene, Vector3 position, float scale, Component controller) where T : SantaSleigh, new()
    {
        var group = scene.Add("Santa's sleigh", position);
        group.Transform.Sizing = Sizing.Toy;
        group.Transform.LocalScale = new(scale);
        var body = group.AddChild("Sleigh");
        body.AddRenderer(SleighToys.Sleigh);
        body.AddChild("Harness").AddRenderer(SleighToys.Harness);
        var santa = AddSanta(group);
        var reindeer = AddReindeer(group);
        group.AddTouchArea(new Vector3(3, 5, 9.5f), new(0, 2.2f, 2));
        group.IsActive = false;
        var component = group.Add<T>(santaSleigh =>
        {
            santaSleigh.activeSceneCheckObject = controller;
            santaSleigh.santaTransform = santa.Transform;
            santaSleigh.animatorSanta = santa.Require<Animator>();
            santaSleigh.animatorReindeer = reindeer.Require<Animator>();
            AddSounds(santaSleigh, group);
            santaSleigh.visibiltyRenderer = body.Require<Renderer>();
            santaSleigh.direction = ScreenCrosser2022.CameoDirection.Yoyo;
        });
        group.IsActive = true;
        return component;
    }

    static SceneObject AddSanta(SceneObject group)
    {
        var santa = Toy.RoundPerson(Characters.Santa).Instantiate(group.Transform, new(0, 1.1f, .1f));
        santa.Require<Animator>().SetBool("isSitting", true);
        santa.DisableColliders();
        return santa;
    }

    static SceneObject AddReindeer(SceneObject group)
    {
        var reindeer = Toy.Animal("reindeer").Instantiate(group.Transform, new(0, 0, 4.9f));
        reindeer.Require<Animator>().Controller = WinterAnimators.Animals;
        reindeer.DisableColliders();
        return reindeer;
    }

    static void AddSounds(SantaSleigh sleigh, SceneObject group)
    {
        sleigh.oneShotAudio = group.Add<SoundSource>();
        sleigh.loopAudio = group.AddChild("Bells").Add<SoundSource>();
        sleigh.loopAudio.Clip = Sound.GetClip("sleigh_jingles_loop");
        sleigh.hohoClip = Sound.GetClip("santa_hohoho");
        sleigh.jingleClip = Sound.GetClip("sfx_jingles");
    }
}
