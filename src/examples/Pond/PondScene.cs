using Mobbi;
using Mobbi.PobblesBoat;
using Toybox.Toys.Household;

namespace Toybox.Examples;

/// <summary>
/// Example scene with a pond that bubbles when touched, light shimmering on the water, and a rabbit hopping along the bank.
/// </summary>
sealed class PondScene : SubScene
{
    // Position of the pond, slightly above the ground, so that no grass covers the water.
    static readonly Vector3 pondPosition = new(0, .24f, -1.5f);

    // Y coordinate of the shimmer effect, far below the ground and out of the main camera's view.
    const float HiddenY = -300;

    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Trees()));
        Add(Toy.Pond(width: 9, depth: 4), pondPosition, name: "Pond").Add<PuddleBubble>();
        AddBubbles();
        AddShimmer();
        AddRabbit();
        Scatter(Toy.Flower(), sound: "sfx_flower", scale: 1, (-7, 1), (6.4f, 2), (8, -1.5f));
    }

    void AddBubbles()
    {
        var bubbles = Add<PuddleBubbleController>(pondPosition + new Vector3(0, .2f, 0), name: "Bubbles");
        bubbles.aSourceOneShot = bubbles.Add<SoundSource>();
        bubbles.bubbleSpawn = Sound.GetClip("water_bubbles");
        bubbles.bubbleEmmiter = bubbles.Add<GameObjectParticleBurstEmitter>();
        bubbles.bubbleEmmiter.particlePrefab = MakeTemplate("Bubble").AddPoppableBubble<BathTimePoppableBubble>(width: 2).Object;
    }

    // Adds the shimmering light on the water. It is rendered to a texture by a separate camera, far below the ground.
    void AddShimmer()
    {
        var shimmerCamera = AddShimmerCamera();
        var blob = AddBlobTemplate(shimmerCamera);
        var shimmer = Add<WaterSurfaceEffect>(name: "Shimmer");
        shimmer.renderTextureCamera = shimmerCamera;
        shimmer.metaBallPrefab = blob;
        AddShimmerSurface(shimmerCamera);
    }

    Camera AddShimmerCamera()
    {
        var shimmerCamera = Add<Camera>(new(0, HiddenY, 0), name: "Lens");
        shimmerCamera.RenderTarget = new(width: 256, height: 128);
        shimmerCamera.OrthographicSize = 2;
        shimmerCamera.NearPlane = .1f;
        shimmerCamera.FarPlane = 10;
        shimmerCamera.Background = RgbaColour.Clear;
        shimmerCamera.DrawsSky = false;
        return shimmerCamera;
    }

    SceneObject AddBlobTemplate(Camera shimmerCamera)
    {
        var blob = MakeTemplate("Blob");
        blob.Transform.SetParent(shimmerCamera.Transform, keepWorld: false);
        var ring = blob.Add<SpriteRenderer>();
        ring.Texture = ParticleArt.Ring;
        ring.Size = new(.8f);
        return blob;
    }

    void AddShimmerSurface(Camera shimmerCamera)
    {
        var shimmerSurface = Add("Light", pondPosition + new Vector3(0, .25f, 0), new(90, 0, 0)).Add<MeshRenderer>();
        shimmerSurface.Texture = shimmerCamera.RenderTarget!.Texture;
        shimmerSurface.Mesh = CreateEllipse(width: 8, height: 3.3f);
        shimmerSurface.Colour = new(.8f, .97f, 1, Alpha: .5f);
    }

    // Creates the mesh of a flat ellipse that shows the whole texture and fades out towards its edge.
    static DynamicMesh CreateEllipse(float width, float height)
    {
        const int Sides = 28;
        var mesh = new DynamicMesh();
        AddVertex(Vector2.Zero, RgbaColour.White);
        foreach (var direction in Angle.Directions(Sides)) AddVertex(direction, RgbaColour.White with { Alpha = 0 });
        for (int i = 0; i < Sides; i++) mesh.Triangles.AddRange([0, 1 + i, 1 + (i + 1) % Sides]);
        mesh.ApplyChanges();
        return mesh;

        void AddVertex(Vector2 point, RgbaColour colour)
        {
            mesh.Vertices.Add(new(point * new Vector2(width, height) / 2, 0));
            mesh.TextureCoordinates.Add((point + Vector2.One) / 2);
            mesh.Colours.Add(colour);
        }
    }

    void AddRabbit()
    {
        var rabbitPath = Add<Seasonal_3DRabbit>(new(0, 0, 3), name: "Rabbit's line");
        var rabbit = Add(Toy.Animal("rabbit"), parent: rabbitPath.Transform, name: "Rabbit");
        rabbit.Require<Animator>().Controller = AnimalControllers.Rabbit;
        rabbitPath.rabbit = rabbit.Transform;
        rabbitPath.rabbitAnimator = rabbit.Require<Animator>();
        rabbitPath.hoppingRange = new(5, 5);
        rabbitPath.meshVarriables.bodyMeshRenderer = rabbit.Require<RiggedModelRenderer>();
        rabbitPath.audioVarriables.aSource = rabbitPath.Add<SoundSource>();
        rabbitPath.audioVarriables.hopClip = Sound.GetClip("rabbit_hop");
        rabbitPath.audioVarriables.eatingClip = Sound.GetClip("rabbit_munch");
        rabbit.Add<MobbiTouchInput>().OnTouchOrLenientTap += (_, _, gesture) =>
        {
            if (gesture == MobbiTouchInputType.Tap) rabbitPath.OnPointerClick();
        };
    }
}
