namespace Mobbi.HomeSweetHome;

/// <summary>Builds the living room, with the parents, their guitar and their story book.</summary>
sealed class Parlour(SubScene scene, SceneController_GBTB home)
{
    const float StoolZ = 1;

    public void Build()
    {
        AddParents();
        AddTableWithCandles();
        var guitar = scene.Add(Toy.Guitar(Palette.Poppy), new(2.35f, 0, 2.3f), yaw: -12);
        home.guitar = MakeHoldable(guitar.Add<Guitar>().Object, sound: "sfx_guitar_strum");
        home.book = MakeHoldable(AddStoryBook(), sound: "sfx_page_turn");
    }

    void AddParents()
    {
        const float DadX = 2.75f;
        const float MomX = 4.15f;
        home.dad = AddParent(Family.Dad, DadX, yaw: 150);
        home.stool1 = AddStoolSeat(DadX, yaw: 150);
        home.stool1Jump = AddPlaceBesideStool(DadX);
        home.mom = AddParent(Family.Mom, MomX, yaw: 210);
        home.stool2 = AddStoolSeat(MomX, yaw: 210);
        home.stool2Jump = AddPlaceBesideStool(MomX);
        home.dadGuitarPoint = home.dad.Object.AddGuitarGrip();
        home.momBookPoint = home.mom.Object.Require(HoldSockets.BothHands).Require<PropHoldPoint>();
        home.loveHearts = scene.AddBurst(ParticleEffect.Hearts, new(3.45f, 1.9f, 1), home.Transform, scale: 1.1f);
    }

    Adult_GBTB AddParent(Appearance appearance, float x, float yaw)
    {
        scene.Add(Toy.Stool(Palette.Poppy), new(x, 0, StoolZ));
        var parent = scene.AddFigure<Adult_GBTB>(appearance, new(x, 0, StoolZ), yaw);
        parent.Add<MobbiTouchInput>().isDraggable = false;
        parent.Object.MakeCollidersTriggers();
        return parent;
    }

    AttachPoint AddStoolSeat(float x, float yaw)
    {
        const float StoolHeight = .42f;
        return scene.AddAttachPoint<AttachPoint>("Stool", new(x, StoolHeight, StoolZ), yaw);
    }

    AttachPoint AddPlaceBesideStool(float x) =>
        scene.AddAttachPoint<AttachPoint>("Stool-side attach point", new(x - .2f, 0, -.1f), yaw: 210, isSeat: false);

    static BaseProp MakeHoldable(SceneObject sceneObject, string sound)
    {
        sceneObject.AddTapResponse(sound);
        sceneObject.Add<MobbiTouchInput>().isDraggable = false;
        return sceneObject.Add<BaseProp>(static prop => prop.holdPosition = HoldPosition.BothHands);
    }

    void AddTableWithCandles()
    {
        const float X = 3.45f;
        scene.Add(Toy.RoundTable(Palette.Poppy, Palette.Cocoa, radius: 1.3f), new(X, 0, 2.1f));
        AddCandle(-.3f, scale: 1.1f, lightRange: 0);
        // Only the candle in the middle illuminates the room.
        AddCandle(.02f, scale: 1.5f, lightRange: 26);
        AddCandle(.33f, scale: .9f, lightRange: 0);

        void AddCandle(float offsetX, float scale, float lightRange)
        {
            var candle = scene.Add(BedtimeToys.Candle, new(X + offsetX, .7f, 2 + offsetX * offsetX), scale: scale);
            scene.Add(new Flame { HasSideFlames = false, Range = lightRange }, new(0, .82f, 0), scale: .22f, parent: candle.Transform);
        }
    }

    SceneObject AddStoryBook()
    {
        var book = scene.Add("Story book", new(4.85f, .62f, 1.9f), new(0, 192, 0));
        book.Transform.Sizing = Sizing.Toy;
        // The book is held below the reader's face. The star on its cover faces the listeners.
        scene.Add(Toy.Book(Palette.Lagoon), new(0, -1.25f, .1f), yaw: 180, scale: .8f, parent: book.Transform).DisableColliders();
        book.AddTouchArea(new Vector3(1.3f, 1.6f, .6f), new(0, -.6f, 0));
        return book;
    }
}
