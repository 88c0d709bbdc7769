using Mobbi.Paths;

namespace Mobbi.SchoolDays;

/// <summary>Builds the whale-shaped climbing frame, with its slide, seats, tail, hatch, bubbles and fountain.</summary>
static class WhaleParts
{
    /// <summary>Adds the whale-shaped climbing frame.</summary>
    public static WhaleController_BELL AddWhale(this SubScene scene, Vector3 position, float scale)
    {
        var root = scene.Add("Whale", position);
        root.Transform.Sizing = Sizing.Toy;
        root.Transform.LocalScale = new(scale);
        var body = root.AddPart("Body", WhaleModel.Body).WithBoxCollider(new(6.4f, 3.8f, 3.2f), new(.2f, 1.9f, .4f));
        body.AddTouchArea(WhaleModel.HeadRadius, WhaleModel.HeadCentre);
        body.AddTapResponse(sound: "vo_whale");
        var whale = root.Add<WhaleController_BELL>();
        whale.path = root.AddChild("Chute", new(0, .3f, 0)).Add<WayPath>(static path => path.points = WhaleSlideModel.SlidePath);
        whale.slideAttachpoint =
            scene.AddAttachPoint<AttachPoint>("Top of the slide", WhaleSlideModel.SlideTop, isSeat: false, parent: root.Transform);
        whale.slideAttachpoint.isDropOnly = true;
        whale.finAttachpoint = scene.AddAttachPoint<AttachPoint>("Fin", WhaleModel.FinSeatPosition, parent: root.Transform);
        scene.AddTail(whale);
        AddHatch(whale);
        scene.AddBubbles(whale);
        scene.AddFountain(whale);
        return whale;
    }

    static void AddHatch(WhaleController_BELL whale)
    {
        var hatch = whale.Object.AddChild("Hatch", WhaleModel.HatchCentre);
        var panel = hatch.AddPart("Leaf", RoundDoorModels.HatchLid, new(-WhaleModel.HatchRadius, 0, -.1f));
        hatch.AddTouchArea(new Vector3(2, 2, .8f));
        whale.door = hatch.Add<TappableWindowOrDoor>(door =>
        {
            door.swingingTransform = panel.Transform;
            door.openRotation = new(0, 115, 0);
        });
    }

    static void AddTail(this SubScene scene, WhaleController_BELL whale)
    {
        var tail = whale.Object.AddPart("Tail", WhaleTailModel.Flukes, WhaleModel.TailPivot).WithBoxCollider(new(4.6f, 1.6f, 1.8f),
            new(0, .1f, 0));
        whale.tailTransform = tail.Transform;
        tail.Add<MobbiTouchInput>().OnTouchOrLenientTap += (_, _, type) =>
        {
            if (type == MobbiTouchInputType.Tap) whale.OnTappedTail();
        };
        whale.tailAttachpoints = [AddTailSeat(-1.25f), AddTailSeat(1.25f)];

        AttachPoint AddTailSeat(float x) => scene.AddAttachPoint<AttachPoint>("Fluke", new(x, .75f, 0), parent: tail.Transform);
    }

    static void AddBubbles(this SubScene scene, WhaleController_BELL whale)
    {
        whale.bubbleRespawn = whale.Object.AddChild("Bubbles", WhaleModel.HatchCentre.Add(z: -.4f)).Transform;
        whale.bubbleTemplate = SubScene.MakeTemplate(scene.Add("Bubble")).AddPoppableBubble<PoppableBubble_BELL>(width: 5);
        whale.bubbleTemplate.finalScaleMultiplier = (.15f, .3f);
        whale.bubbleTemplate.emissionRange = 1;
        whale.bubbleTemplate.floatUpDistance = (3, 6.5f);
    }

    static void AddFountain(this SubScene scene, WhaleController_BELL whale)
    {
        var fountain = scene.Add(ParticleEffect.Fountain, WhaleModel.BlowholePosition, scale: .5f, parent: whale.Transform);
        var water = fountain.Require<ParticleSystem>();
        water.Prewarms = false;
        water.Loops = false;
        water.PlaysOnStart = false;
        water.Duration = .9f;
        whale.waterVFX = [water];
    }
}
