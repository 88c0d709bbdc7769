using Toybox.Toys.Sounds;

namespace Mobbi.AtTheVet;

/// <summary>
/// Sub-scene of the yard in front of the vet's practice, with stools for pet owners, a clock tower and a slide formed by a giant dog's
/// tongue.
/// </summary>
sealed class WaitingScene : SubScene
{
    COIN_SceneController controller = null!;

    protected override SoundBook SoundBook => VetSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 8.2f, -19), new(0, 4, 0));
        SetSoundscape("paws_yard", ambience: "yard");
        LightingZone.Lighting = LightingPresets.Day with { SkyBottomOffset = .35f };
        controller = AddController<COIN_SceneController>();
        controller.playsIfIdle = true;
        controller.stoolOfferDelay = 2;
        YardScenery scenery = new(this, controller);
        scenery.AddGround();
        scenery.AddSurroundings();
        AddSeats();
        new Playground(this, controller).Build();
        var birdPerches = new Perches(this, controller).Build();
        YardToys toys = new(this, controller);
        toys.AddFrisbee();
        toys.AddTreats();
        toys.AddWateringCan();
        var floor = AddAgentBounds(new(0, 0, .6f), width: 60, depth: 6);
        new Visitors(this, controller, birdPerches, floor).Build();
    }

    void AddSeats()
    {
        var places = Add<COIN_FigsWaitingManager>();
        controller.Places = places;
        // The stools are in the shade of the tree, and face the playing pets. There are fewer stools than owners, because only an owner who
        // stands can take the frisbee.
        AddStool(x: -5.6f, z: 3.4f, yaw: 130);
        AddStool(x: -4.3f, z: 3.2f, yaw: 150);
        // Far enough from the duck ride for the frisbee in the owner's hand.
        places.standPositions = [Add<StandingPlace>(new(-3.7f, 0, -1))];

        void AddStool(float x, float z, float yaw)
        {
            Add(Toy.Stool(new(0xEBD3AC)), new(x, 0, z)).AddTapResponse(sound: "sfx_wood_knock");
            places.StoolAttachPoints.Add(AddAttachPoint<AttachPoint>("Stool seat", new(x, .84f, z), yaw));
        }
    }
}
