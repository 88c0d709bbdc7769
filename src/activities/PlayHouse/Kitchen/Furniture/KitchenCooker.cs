using static Mobbi.PlayHouse.CabinetParts;

namespace Mobbi.PlayHouse;

/// <summary>Cooker with a glowing hob and a large pot, in which the parents cook food.</summary>
static class KitchenCooker
{
    const float Width = 1.5f;

    static readonly Model cooker = Model.Create(static mesh =>
    {
        mesh.AddCounter(Width, Palette.Honey);
        mesh.SetPaint(Palette.Night).AddStandingBox(0, WorktopHeight, -.03f, new(1.3f, .05f, .88f), edgeRadius: .02f);
        using (mesh.PushTransform(.1f, WorktopHeight + .05f, -.05f))
            mesh.SetPaint(Palette.Carrot.Unlit()).AddFlatRing(radius: .37f, thickness: .03f);
    });

    /// <summary>Adds the cooker to the kitchen.</summary>
    public static CookerActivity AddTo(KitchenBuilder kitchen)
    {
        var activity = kitchen.AddActivity<CookerActivity>("Cooker", cooker, sound: "pot",
            x: -1.85f, Width, height: WorktopHeight + .45f, foodPosition: default);
        activity.IsProcessingFood = true;
        activity.IsExecutableByChild = false;
        AddPot(activity, kitchen.Scene);
        activity.steam = activity.Object.AddSteam(new(.1f, WorktopHeight + .6f, .25f), size: .38f);
        activity.loopSource = kitchen.Scene.AddSoundSource("Simmering", loop: "bubbles_loop", volume: .6f);
        activity.addFoodClip = HouseSounds.GetClip("plop");
        activity.stirClip = HouseSounds.GetClip("pot");
        return activity;
    }

    /// <summary>Adds the pot and its spoon. The pot rocks on the hob, and food placed on the cooker floats in it.</summary>
    static void AddPot(CookerActivity activity, HouseRoom scene)
    {
        activity.rotationGimbal = activity.Object.AddChild("Hob", new(.1f, WorktopHeight + .07f, -.05f)).Transform;
        activity.bobGimbal = activity.rotationGimbal.Object.AddChild("Pot").WithModel(CookingPot.Model).Transform;
        activity.bobMaxHeight = .12f;
        var spoon = scene.Add(Toy.WoodenSpoon(), new(-.25f, .2f, 0), scale: 1.4f, parent: activity.bobGimbal);
        spoon.Transform.LocalEulerAngles = new(0, 0, 24);
        activity.foodItemSnapParent.Parent = activity.bobGimbal;
        activity.foodItemSnapParent.LocalPosition = new(0, .48f, 0);
    }
}
