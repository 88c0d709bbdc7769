using Toybox.Toys.Sounds;

namespace Mobbi.AmusementPark;

/// <summary>What several places of the park have: a little train, and somebody who takes photos.</summary>
abstract class ParkPlace : SubScene
{
    public override float ToySize => .5f;

    protected override SoundBook Book => ParkSounds.Book;

    /// <summary>An engine and a wagon, around the place where their parent is, on their way to the right.</summary>
    protected (SceneObject Engine, SceneObject Wagon) AddCarriages(Transform parent, Colour colour, float size)
    {
        var engine = Add(Toy.TrainEngine(colour, ParkToys.Brass), new(1.42f * size, 0, 0), yaw: 90, size, parent);
        var wagon = Add(Toy.Wagon(Palette.Poppy, ParkToys.Brass, ParkToys.Brass), new(-1.5f * size, 0, 0), yaw: 90, size, parent);
        foreach (var part in (SceneObject[])[engine, wagon]) part.Untouchable().Get<Animator>()?.Remove();
        return (engine, wagon);
    }

    /// <summary>Over the engine's own, to stretch when it puffs.</summary>
    protected Transform AddChimney(SceneObject engine) => Add(ParkToys.Chimney, new(0, 2.85f, 1.45f), parent: engine.Transform).Transform;

    /// <summary>Crosses the picture behind everything.</summary>
    protected AP_Train AddTrain(Vector3 position, Colour colour, float size = .8f)
    {
        var train = Add("Train", position);
        var view = train.AddChild("View");
        view.Touchable(new(6 * size, 2.4f * size, 1), new(0, 1.2f * size, 0));
        var (engine, wagon) = AddCarriages(view.Transform, colour, size);
        return train.Add<AP_Train>(it =>
        {
            it.trainView = view;
            it.smokeStack = AddChimney(engine);
            it.conductorAttachPoint = AddRider("Cab", Characters.TrainDriver, engine, new(0, 1.02f, -1.75f), isSeat: false);
            it.passengerAttachPoint = AddRider("Wagon", Characters.Tom, wagon, new(0, 1.1f, 0), isSeat: true);
        });
    }

    AttachPoint AddRider(string name, Appearance appearance, SceneObject parent, Vector3 position, bool isSeat)
    {
        var seat = Seat<AttachPoint>(name, position, yaw: 90, isSeat, parent.Transform);
        var rider = AddFigure<MobbiTottle>(appearance, parent: seat.Transform, yaw: 0);
        rider.Object.Untouchable();
        seat.attachedItem = rider;
        return seat;
    }

    /// <summary>Somebody who comes by with a camera. His photos show the place from one lens after the other.</summary>
    protected AP_Photographer AddPhotographer(Vector3 position, params Camera[] lenses)
    {
        // Before everything else, wherever it stands.
        var photos = AddCanvas("Photos", new(1280, 720), distance: 2.5f).AddPhotos(lenses);
        var figure = AddFigure<AP_Photographer>(Characters.Photographer, position);
        figure.WithCamera(photos);
        return figure;
    }

    protected void AddSun(Vector3 position, float size)
    {
        var sun = Add("Sun", position, scale: size);
        sun.Touchable(1.9f);
        var turning = sun.AddPart("Disc", ParkToys.SunDisc);
        sun.AddPart("Face", ParkToys.SunFace);
        sun.Add<AP_Sun>(it =>
        {
            it.rotatingParts = turning.Transform;
            it.rays = [.. Enumerable.Range(0, 12).Select(i =>
                turning.AddPart("Ray", ParkToys.SunRay, new(Angle.Direction(i * 30) * 1.35f, 0), new(0, 0, RayTurn(i * 30))).Transform)];
        });

        static float RayTurn(float degrees) =>
            Angle.Direction(degrees) is var direction ? float.RadiansToDegrees(MathF.Atan2(-direction.X, direction.Y)) : 0;
    }

    /// <summary>Drifts across the sky, and rains at a press.</summary>
    protected void AddCloud(Vector3 position, float size, float reach)
    {
        var cloud = Add(SkyPrefabs.WanderingCloud, position, scale: size).Require<Cloud2022>();
        cloud.xMinMax = new(-reach, reach);
        cloud.answersTo = MobbiTouchInputType.TouchBegin;
    }

    /// <summary>The left and the right one, without the place between them.</summary>
    protected static List<PropHoldPoint> HandsOf(MobbiTottle figure) =>
        figure.Object.GetAllBelow<PropHoldPoint>(inactive: true).FindAll(static hand => hand.holdPosition != HoldPosition.BothHands);

    /// <summary>A sleeping balloon, to be copied.</summary>
    protected BaseProp AddBalloon(HoldPosition hands, float size, params Colour[] colours)
    {
        var toy = Add(Toy.Balloon(new(0xFFFFFF)), scale: size, name: "Balloon");
        var balloon = toy.WithProp<Balloon>(hands, it => it.balloonColors = [.. colours]);
        balloon.returnToOrigin = false;
        AddTemplate(toy);
        return balloon;
    }

    /// <summary>Somebody with a bunch of balloons, for all who have a hand free.</summary>
    /// <param name="depth">Where fingers carry the balloons.</param>
    protected AP_BalloonSeller AddSeller(Vector3 position, List<PropHoldPoint> hands, float depth)
    {
        var balloon = AddBalloon(HoldPosition.LeftHand | HoldPosition.RightHand, 1.1f, Palette.Poppy, Palette.Honey, Palette.Sky,
            Palette.Lime, Palette.Blossom);
        var seller = AddFigure<AP_BalloonSeller>(Characters.Clown, position);
        var grip = HandsOf(seller);
        var bunch = grip.First(static hand => hand.holdPosition == HoldPosition.RightHand).Object.AddChild("Bunch");
        seller.balloonHoldPoint = Seat<AttachPoint>("Free hand", yaw: 0, isSeat: false,
            parent: grip.First(static hand => hand.holdPosition == HoldPosition.LeftHand).Transform);
        seller.balloonPrefab = balloon;
        seller.balloonDraggingPlane = new(0, 0, depth);
        seller.sceneTottleBalloonHoldPoints = hands;
        bunch.Add<AP_BalloonBunch>(it =>
        {
            it.seller = seller;
            it.ballonHolders = [.. ((float[])[-24, 0, 24]).Select(lean =>
            {
                var holder = Seat<AttachPoint>("Balloon", yaw: 0, isSeat: false, parent: bunch.Transform);
                holder.Transform.LocalAngles = new(0, 0, lean);
                return holder;
            })];
        });
        return seller;
    }
}
