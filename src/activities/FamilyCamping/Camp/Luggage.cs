using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Creates the luggage on the family's van. Each object jumps to its place at the camp when the player unpacks it.</summary>
sealed class Luggage(Scene scene, FamilyVan van)
{
    /// <summary>Duration of a jump from the van to the ground, in seconds.</summary>
    public const float JumpTime = .9f;

    const float BallRadius = .66f;

    static readonly Toy ball = new()
    {
        Name = "Ball",
        CollisionShapes = [CollisionShape.Sphere(BallRadius, default)],
        Model = Model.Create(static mesh => mesh.AddRevolvedPanels(5, Outline.Arc(new(BallRadius), steps: 12),
            Palette.Poppy, Palette.Milk, Palette.Honey, Palette.Milk, Palette.Ocean, Palette.Milk)),
    };

    /// <summary>3D model of the steam that rises from the whistling teapot.</summary>
    static readonly Model steamCloud = Model.Create(static mesh =>
    {
        (float X, float Y, float Radius)[] puffs = [(0, 0, .2f), (.22f, .2f, .24f), (-.2f, .26f, .22f), (.04f, .46f, .27f)];
        mesh.Paint = Paint.Tinted.WithGloss(0);
        foreach (var (x, y, radius) in puffs) mesh.AddSphere(new(x, y, .3f * x), new Vector3(radius), detail: 3);
    });

    public CampingFunStool AddStool()
    {
        var toy = van.AddStool();
        var stool = MakeUnpackable<CampingFunStool>(toy, new(2.5f, 0, -.15f));
        toy.AddTapResponse(CampingFunController.AudioId.StoolWobble);
        stool.stoolPeg = scene.AddPeg<CampingFunSnapPeg>(stool.finalPosition.Add(y: .5f), yaw: 200, isSeat: true);
        return stool;
    }

    /// <summary>Adds the beach ball to the luggage on the van.</summary>
    public CampingFunBall AddBall()
    {
        float groundLevel = BallRadius * scene.ToyScale;
        var toy = scene.Add(ball, new(0, FamilyVan.RackHeight + BallRadius, -3.6f), parent: van.Cabin);
        toy.Tag = CampingFunBall.Tag;
        var beachBall = MakeUnpackable<CampingFunBall>(toy, new(-.4f, groundLevel, CampScene.PitchZ), landingAngles: new(20, 0, 30));
        beachBall.floorLevel = groundLevel;
        beachBall.ballCollider = toy.Require<Collider>();
        beachBall.ballCollider.Bounciness = .55f;
        beachBall.physBody = toy.Add<PhysicsBody>();
        beachBall.physBody.IsDynamic = false;
        beachBall.physBody.Mass = 3;
        beachBall.physBody.Drag = .1f;
        beachBall.physBody.AngularDrag = 1.4f;
        beachBall.audioSource = toy.Add<SoundSource>();
        beachBall.bounceClip = Sound.GetClip("sfx_ball_bounce");
        MakeDraggable(beachBall);
        return beachBall;
    }

    /// <summary>Adds the guitar to the luggage on the van.</summary>
    /// <param name="players">Characters who can play the guitar.</param>
    public CampingFunGuitar AddGuitar(List<CampingFunHuman> players)
    {
        var (toy, grip) = van.AddGuitar();
        var guitar = MakeUnpackable<CampingFunGuitar>(toy, new(-4.25f, 0, -.5f), landingAngles: new(12, 0, 8));
        guitar.holdInHandsRef = grip;
        guitar.guitarists = players;
        guitar.snapToCharacters = players;
        MakeDraggableOntoPegs(guitar);
        return guitar;
    }

    public CampingFunTeaPot AddTeapot(Vector3 landingPosition)
    {
        var toy = scene.Add(Toy.Teapot(Palette.Carrot), new(-.3f, 2.15f, -3.85f), yaw: -90, scale: 1.5f, van.Cabin);
        toy.Require<BoxCollider>().SetTouchBox(new(1.3f, 1, .8f), new(0, .45f, 0));
        var teapot = MakeUnpackable<CampingFunTeaPot>(toy, landingPosition);
        teapot.jumpMultiplier = 3.6f;
        teapot.stumpSnapPeg = scene.Add<BaseSnapPeg>(landingPosition);
        MakeDraggableOntoPegs(teapot).snapPegs = [teapot.stumpSnapPeg];
        teapot.steam = AddSteam(toy);
        return teapot;
    }

    static SteamParticle AddSteam(SceneObject teapot)
    {
        var steam = teapot.AddChild("Steam", new(-.75f, .9f, 0), scale: 1.4f).Add<SteamParticle>();
        // The colour is brighter than white, so that the shaded side of the steam also looks white.
        steam.color = new(1.3f, 1.3f, 1.3f);
        var cloud = steam.Object.AddChild("Puff").Add<ModelRenderer>();
        cloud.Model = steamCloud;
        cloud.IsEnabled = false;
        steam.particleRenderer = cloud;
        steam.particleTransform = cloud.Transform;
        return steam;
    }

    static T MakeUnpackable<T>(SceneObject toy, Vector3 landingPosition, Vector3 landingAngles = default) where T : RoofLoad, new()
    {
        var load = toy.Add<T>();
        load.finalPosition = landingPosition;
        load.finalRotationEuler = landingAngles;
        load.jumpDuration = JumpTime;
        load.jumpMultiplier = 1.8f;
        return load;
    }

    static DraggableItem MakeDraggable(RoofLoad load)
    {
        var item = load.Object.Add<DraggableItem>();
        item.snappableItem = load;
        item.draggingPlane = new(0, 0, CampScene.PitchZ);
        return item;
    }

    static DraggableItem MakeDraggableOntoPegs(DraggableRoofLoad load)
    {
        var item = MakeDraggable(load);
        load.SnapHole = load.Object.AddChild("Hole").Add<BaseSnapHole>();
        item.snapHole = load.SnapHole;
        return item;
    }
}
