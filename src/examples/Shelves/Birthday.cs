namespace Toybox.Examples.Shelves;

/// <summary>Example scene of a birthday party, with guests, presents and decorations.</summary>
sealed class Birthday : SubScene
{
    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        AddDecorations();
        AddTable();
        AddGuests();
        AddPresentsAndToys();
    }

    void AddDecorations()
    {
        // Width of each bunting between two pillars, and its position.
        const float BuntingWidth = 5.6f, BuntingHeight = 5.6f, BuntingZ = 7.2f;
        for (int i = -1; i <= 1; i++) Add(Toy.Bunting(BuntingWidth), new(i * BuntingWidth, BuntingHeight, BuntingZ));
        for (int i = -1; i <= 2; i++) Add(Toy.Pillar(Palette.Milk, bricks: 6), new((i - .5f) * BuntingWidth, 0, BuntingZ));
    }

    void AddTable()
    {
        var table = Add(Toy.Table(Palette.Blossom, Palette.Milk, width: 5, depth: 2.6f), new(-.4f, 0, 3.4f)).Require("Top").Transform;
        Put(Toy.Cake(candles: 4), 0, .1f);
        Put(Toy.Cupcake(), -1.5f, -.5f);
        Put(Toy.Cupcake(Palette.Honey, Palette.Poppy), -1.95f, .1f);
        Put(Toy.Doughnut(), 1.5f, -.55f);
        Put(Toy.Juice(), 2, .2f);
        Put(Toy.Juice(Palette.Lime, Palette.Honey), -1.35f, .55f);
        Put(Toy.PartyBlower(), 1.3f, .6f);
        Put(Toy.CakeSlice(bites: 1), .85f, -.95f);

        void Put(Toy toy, float x, float z) => Add(toy, new(x, 0, z), parent: table);
    }

    void AddGuests()
    {
        AddGuest(Characters.Leo, new(-3.9f, 0, 1.8f), yaw: 165, right: Toy.Balloon(), trigger: "Celebrate");
        AddGuest(Characters.PartyChild, new(2.9f, 0, 1.3f), yaw: 200,
            right: Toy.HeartBalloon(), left: Toy.IceCream(Palette.Blossom, Palette.Lime));
        AddGuest(Characters.Brevin, new(5.4f, 0, 2.6f), yaw: 205, right: Toy.IceLolly(), left: Toy.NumberBalloon(number: 4));
        AddGuest(Characters.Grandmother, new(-6.3f, 0, 3.4f), yaw: 150, right: Toy.Mug());
        AddGuest(Characters.Niva, new(-2, 0, 5.4f), yaw: 180, left: Toy.StarBalloon());
    }

    void AddPresentsAndToys()
    {
        Add(Toy.Drum(), new(8.2f, 0, .8f), yaw: -20).Require<Animator>().SetBool("IsWorking", true);
        Add(Toy.Present(), new(-7.3f, 0, .2f), yaw: 15).TriggerAnimation("Open");
        Add(Toy.Present(Palette.Poppy, Palette.Milk, width: 1.5f, height: 1.2f), new(-8.9f, 0, 1.2f), yaw: -12);
        Add(Toy.Present(Palette.Lime, Palette.Plum, width: .8f, height: .7f), new(-5.9f, 0, -1.1f), yaw: 30);
        Add(Toy.TeddyBear(), new(6.6f, 0, -.9f), yaw: 10);
        Add(Toy.PartyHat(), new(4.6f, 0, -1.6f));
        Add(Toy.Football(), new(-2.4f, 0, -1.8f));
        Add(Toy.BalloonDog(), new(1.2f, 0, -1.9f), yaw: 12);
        Add(Toy.Trampoline(), new(9.6f, 0, 5.8f));
        Add(Toy.Kite(), new(-10.4f, 3.2f, 8));
    }

    /// <summary>Adds a guest to the birthday party.</summary>
    /// <param name="right">Item in the guest's right hand, or null.</param>
    /// <param name="left">Item in the guest's left hand, or null.</param>
    void AddGuest(Appearance appearance, Vector3 position, float yaw, Toy? right = null, Toy? left = null, string? trigger = null)
    {
        var guest = Add(Toy.Person(appearance), position, yaw);
        if (right is not null) Add(right, yaw: 180, parent: guest.Require(HoldSockets.RightHand).Transform);
        if (left is not null) Add(left, yaw: 180, parent: guest.Require(HoldSockets.LeftHand).Transform);
        if (trigger is not null) guest.TriggerAnimation(trigger);
    }
}
