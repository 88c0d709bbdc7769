using Toybox.Toys.Sounds;

namespace Mobbi.AnimalNurturing;

/// <summary>
/// Sub-scene of the pet's house. The player chooses one of three pets at the front door, and then takes it to the kitchen, the bedroom and
/// the bathroom.
/// </summary>
sealed class HomeScene : SubScene
{
    protected override SoundBook SoundBook => PetSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 4.9f, -15.6f), new(0, 3.35f, 0));
        LightingZone.Lighting = LightingPresets.Morning;
        LightingZone.ShadowBounds = new(new(-10, -1, -5), new(10, 10, 6));
        var house = AddController<SceneController_PETSMenu>();
        new PetBuilder(this, house).Build();
        AddThoughts(house);
        house.rooms = Add<AN_RoomStateManager>();
        house.rooms.rooms = [new Kitchen(this).Build(), new Bedroom(this).Build(), new Bathroom(this).Build()];
        house.petSelectionGarden = new PetSelectionGarden(this).Build();
        new HouseOverlay(this, house).Build();
        Add<DebugKeys>();
    }

    void AddThoughts(SceneController_PETSMenu house)
    {
        var thoughts = Add("Thoughts");
        house.thoughtBubble = thoughts.Add<ThoughtBubbleController>();
        house.brickWobbler = thoughts.Add<BrickWobblerController>();
        AddBubble(thoughts, house.thoughtBubble);
    }

    /// <summary>
    /// Adds the thought bubble that shows the pet's wishes. Behind each wish is a disc in the colour of the room where it can be granted.
    /// </summary>
    static void AddBubble(SceneObject parent, ThoughtBubbleController controller)
    {
        const int PlateOrder = PictureBubble.SortingOrder + 2;
        var bubble = parent.AddChild("Bubble").AddThoughtBubble<PictureBubble>(width: 3.3f, cloudOffset: new(1.75f, 1));
        bubble.puffInterval = .3f;
        bubble.puffSound = SFX.pets_thought_bubble;
        bubble.cloudSound = SFX.pets_thought_bubble;
        controller.bubble = bubble;
        var content = bubble.Content.Object;
        controller.plate = content.AddChild("Plate").AddRenderer(UiTextures.Disc, new(2.15f), PlateOrder);
        content.Require("Picture").Require<SpriteRenderer>().SortingOrder = PlateOrder + 1;
    }
}
