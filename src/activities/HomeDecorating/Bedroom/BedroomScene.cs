using Mobbi.Paths;
using Toybox.Toys.Sounds;

namespace Mobbi.HomeDecorating;

/// <summary>Bedroom sub-scene: a kid's room at dusk, with a brick wall to paint, a slide, and a lamp that projects stars.</summary>
sealed class BedroomScene : SubScene
{
    const float BackWallZ = 4.2f;

    HomeDecoratingBedroomSceneController controller = null!;

    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => DecorSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 3.5f, -13), new(0, 2.5f, 0));
        LightingZone.Lighting = LightingPresets.RoomByLamp.Mix(LightingPresets.RoomByNight, .45f) with
        {
            SunLight = new(.72f, .62f, .8f), SkyLight = new(.36f, .34f, .62f),
        };
        SetSoundscape("bedroom", ambience: "house_interior");
        controller = AddController<HomeDecoratingBedroomSceneController>();
        Add(new RoomBackdrop(Pattern.Boards(new(0x8C7BC8)), Pattern.Stars(new(0x5A5FB8), new(0x7C82D6)))
        {
            WallZ = 2 * BackWallZ, Trim = new(0x9C92DC),
        });
        Add(Toy.RoundRug(new(0x5663C4), new(0xB6A0EA)), new(.6f, .01f, -.6f), scale: 1.5f).DisableColliders();
        AddColourWall();
        var slide = this.AddSlide();
        AddWrenna(slide);
        var cushion = AddAttachPoint<AttachPoint>("Cushion attach point", new(-.95f, .75f, 1.4f));
        controller.propsAttachPoints = [slide.topAttachpoint, slide.bottomAttachpoint, cushion];
        AddStarLight();
        AddFurniture();
    }

    void AddColourWall()
    {
        var wall = Add("Colour wall", new(-5.9f, 1.75f, BackWallZ - .25f));
        controller.colorWall = wall.AddColourWall();
        controller.colorWall.starsParticle = AddBurst(ParticleEffect.Stars, default, wall.Transform);
        controller.colorWall.starsParticle.Bursts.Clear();
        wall.Add<MobbiTouchInput>(static input => input.isLongPressable = false).OnTouchOrLenientTap += controller.colorWall.HandleTouch;
    }

    void AddWrenna(HDBEDRSlide slide) => controller.wrennaBedroomTottle = AddFigure<HomeDecoratingBedroomTottle>(
        Characters.Wrenna, new(1.3f, 0, -1), scale: 1.45f, configure: wrenna => wrenna.Slide = slide);

    void AddStarLight()
    {
        var brick = Add(StarBrick.Prefab, new(-2.95f, 0, -.2f), yaw: 6, scale: 1.3f);
        brick.Add<HomeDecoratingStarLightBrick>(light =>
        {
            light.star = brick.Require<FlashingStar>();
            light.sky = Add("Stars on the walls", new(-1, 2.6f, -2)).Add<Projector>(static sky =>
            {
                sky.ProjectsStars = true;
                sky.Intensity = 0;
                sky.TurnSpeed = 8;
            });
        });
        brick.Add<MobbiTouchInput>().isDraggable = false;
    }

    void AddFurniture()
    {
        Add(Toy.Cushion(new(0xFF9CC4)), new(-.95f, 0, 1.7f), scale: 2.4f).AddTapResponse(sound: "sfx_boing_small");
        var chest = Add("Chest", new(-5, 0, 2.7f));
        chest.AddRenderer(BedroomToys.Chest);
        chest.AddTouchArea(new Vector3(1.8f, 1.4f, 1.1f), new(0, .7f, 0));
        var drawer = chest.AddPart("Drawer", BedroomToys.Drawer, new(0, .66f, -.42f)).Transform;
        var stars = chest.AddTappableEffect<TappableEffect>(SFX.hd_drawer_stars, new(0, 1.1f, -.7f), ParticleEffect.Stars);
        stars.drawer = drawer;
        stars.maxOpenZ = -1.1f;
        Add(Toy.Moon(), new(5.2f, 5.1f, BackWallZ - .5f), scale: .85f)
            .AddTappableEffect<TappableEffect>(SFX.hd_brick_starlight, new(0, 1, -1), BurstEffects.Glitter);
    }
}
