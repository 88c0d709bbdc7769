namespace Mobbi.NumberTrain;

/// <summary>Adds inactive prefabs of the balloons and cakes that the player can give to the riders.</summary>
static class PartyTreats
{
    /// <summary>Colours of the party balloons.</summary>
    public static readonly Colour[] BalloonColours =
        [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom, Palette.Carrot];

    /// <summary>Adds the prefab of a balloon that the riders can hold.</summary>
    public static SceneObject AddBalloon(this Scene scene)
    {
        var sceneObject = scene.Add(Toy.Balloon());
        sceneObject.IsActive = false;
        sceneObject.Transform.LocalScale = new(1.25f);
        sceneObject.MakeCollidersTriggers();
        sceneObject.Add<Balloon>(balloon =>
        {
            balloon.dragZPos = CelebrationStationSetup.CarriedZ;
            balloon.topPartCollider = sceneObject.Require(Joint.Root).Require<Collider>();
            balloon.modelRenderer = sceneObject.Require<RiggedModelRenderer>();
            balloon.animator = sceneObject.Require<Animator>();
            balloon.colours = BalloonColours;
            balloon.aSource = sceneObject.Add<SoundSource>();
            balloon.inflateClip = Sound.GetClip("balloon_inflate");
        });
        return sceneObject;
    }

    /// <summary>Adds the prefab of a cake that the riders can eat.</summary>
    public static SceneObject AddCake(this Scene scene)
    {
        var sceneObject = scene.Add("Cake");
        sceneObject.Transform.Sizing = Sizing.Toy;
        sceneObject.IsActive = false;
        sceneObject.AddTouchArea(new(1.9f, 1.9f, 1.9f), new(0, .9f, 0));
        sceneObject.Add<Cake>(cake =>
        {
            cake.dragZPos = CelebrationStationSetup.CarriedZ;
            cake.sizeInHands = .6f;
            cake.cakeMeshFilter = sceneObject.AddRenderer(CakeModels.All[0]);
            cake.alternatingMeshes = CakeModels.All;
            cake.appearClips = [Sound.GetClip("item_appear"), Sound.GetClip("pop_01")];
            cake.dropClips = [TrainSounds.Book.GetClip("plate"), Sound.GetClip("toy_land_soft")];
        });
        return sceneObject;
    }
}
