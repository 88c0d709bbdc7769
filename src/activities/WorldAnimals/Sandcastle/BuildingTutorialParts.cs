using static Mobbi.WorldAnimals.SandcastleScene;

namespace Mobbi.WorldAnimals;

/// <summary>Builds the objects of the building tutorial: the boy who shows the player how to build, and his building.</summary>
sealed class BuildingTutorialParts(SubScene scene, BucketBrickSpawner bucket, ImmovableBrick castle)
{
    /// <summary>X coordinate of the boy's building.</summary>
    const float BoysBuildingX = 4.55f;

    /// <summary>Adds the boy who shows the building tutorial, and his building.</summary>
    public void Build()
    {
        var building = AddBoysBuilding();
        var shape = BrickShape.Brick(width: 1, depth: 1);
        var brick = scene.Add(new BuildingBrick<BoysBrick>(shape, Palette.Carrot),
            new(BoysBuildingX - Grid.PegSpacing / 2, Grid.LayerHeight, .6f));
        // This limit prevents the brick from covering the bucket.
        brick.Require<KiroBrick>().leftWallPos = bucket.Transform.LocalPosition.X + 1.9f;

        // The boy is in front of the bucket, so that the player cannot drag him behind it.
        var toy = scene.Add(Toy.RoundPerson(Characters.Leo), new(BoysBuildingX - 1.45f, 0, DragZ - .9f), yaw: 120, scale: 1.12f);
        var boy = toy.MakeCollidersTriggers().AddCharacter<InvitationPlayHumanBrick>();
        boy.animator = toy.Require<Animator>();
        boy.animator.Controller = SandcastleAnimators.Boy;
        boy.zPos = DragZ;
        boy.PolygonCollider2d =
            toy.Add<Silhouette>(static side => side.Corners = [new(-.38f, .06f), new(.38f, .06f), new(.38f, 1.5f), new(-.38f, 1.5f)]);
        boy.laughClip = scene.FindSound(toy.Require<ProceduralAnimation>().GetSoundName("laugh"));
        building.humanBricks = [boy];
        AddTutorial(boy, brick, shape.Model);
    }

    BoysBuilding AddBoysBuilding()
    {
        var building = scene.Add<BoysBuilding>();
        building.looseDepth = DragZ - .5f;
        building.castleRightX = castle.Transform.LocalPosition.X + CastleToys.TowerX + .5f;
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = scene.FindSound("brick_click");
        building.unclickAudioClip = scene.FindSound("brick_unclick");
        var basePlate = new BuildingBrick<KiroBrick>(BrickShape.Brick(width: 2, layers: 1), Palette.Sky);
        var plate = scene.Add(basePlate, new(BoysBuildingX, 0, .6f)).Require<KiroBrick>();
        plate.isBase = true;
        building.AnchoredKiroBricks.Add(plate);
        return building;
    }

    /// <summary>Adds the building tutorial, which the boy shows when the player first enters the scene.</summary>
    /// <param name="brick">Brick on the building that the boy places in the tutorial.</param>
    /// <param name="brickModel">Model of the brick in the boy's hands.</param>
    void AddTutorial(InvitationPlayHumanBrick boy, SceneObject brick, Model brickModel)
    {
        var toy = boy.Object;
        var play = toy.Add<SandcastleInvitationPlay>();
        boy.SandcastleInvitationPlayRef = play;
        play.boysBrickScript = boy;
        play.boysAnimator = boy.animator;
        AddFallingBrick(play, brick, brickModel);
        play.placeBlockPos = scene.AddMarker("Brick placing position", new(BoysBuildingX - .45f, 0, -.45f), yaw: 0);
        play.standingPosition = scene.AddMarker("Boy standing position", toy.Transform.LocalPosition, yaw: 150);
        play.lookAtCloud = AddCloud();
        SetSounds(play);
        scene.Arrived += play.InvataionToPlay;
    }

    /// <summary>Adds the brick that the boy catches. It disappears when the identical brick appears on the building.</summary>
    void AddFallingBrick(SandcastleInvitationPlay play, SceneObject brick, Model brickModel)
    {
        var boy = play.Object;
        play.invitationBlock = boy.AddChild("Block").Transform;
        play.dropStart = boy.AddChild("High above", new(0, 13, 1.4f)).Transform;
        play.dropEnd = boy.AddChild("Brick drop target", new(0, .5f, 1.4f)).Transform;
        var heldBrick = play.invitationBlock.Object.AddChild("Held block", scale: .75f / scene.ToyScale);
        heldBrick.AddRenderer(brickModel).Colour = Palette.Carrot;
        play.invitationBlockScript = brick.Add<InvitationPlayBlock>();
        play.invitationBlockScript.lockedBrick = brick.Require<KiroBrick>();
        play.invitationBlockScript.heldBlock = heldBrick;
    }

    Transform AddCloud()
    {
        var cloud = scene.Add(CloudPrefabs.WanderingCloud, new(1.3f, 5.65f, 9.5f), scale: 1.3f).Require<Cloud2022>();
        cloud.cloudSpeed = 0;
        return cloud.Transform;
    }

    void SetSounds(SandcastleInvitationPlay play)
    {
        var voice = play.Require<ProceduralAnimation>();
        play.aSource = play.Add<SoundSource>();
        play.blockClick = scene.FindSound("brick_click");
        play.impressedClip = scene.FindSound(voice.GetSoundName("wooo"));
        play.wowClip = scene.FindSound(voice.GetSoundName("yay"));
        play.jumpClip = scene.FindSound("jump");
    }
}
