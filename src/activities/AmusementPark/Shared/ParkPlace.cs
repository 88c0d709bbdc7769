using Toybox.Toys.Sounds;

namespace Mobbi.AmusementPark;

/// <summary>
/// Base class for the scenes of the amusement park. Contains methods that add objects shared by several scenes, such as a train or a
/// photographer.
/// </summary>
abstract class ParkPlace : SubScene
{
    public override float ToyScale => .5f;

    protected override SoundBook Book => ParkSounds.Book;

    /// <summary>Adds the engine and the wagon of a train. They face right, with their parent between them.</summary>
    public (SceneObject Engine, SceneObject Wagon) AddCarriages(Transform parent, Colour colour, float size)
    {
        var engine = Add(Toy.TrainEngine(colour, ParkToys.Brass), new(1.42f * size, 0, 0), yaw: 90, size, parent);
        var wagon = Add(Toy.Wagon(Palette.Poppy, ParkToys.Brass, ParkToys.Brass), new(-1.5f * size, 0, 0), yaw: 90, size, parent);
        foreach (var carriage in (SceneObject[])[engine, wagon]) carriage.DisableColliders().Get<Animator>()?.Remove();
        return (engine, wagon);
    }

    /// <summary>Adds a second, stretchable chimney on top of a train engine's chimney. Each puff stretches it.</summary>
    public Transform AddChimney(SceneObject engine) => Add(ParkToys.Chimney, new(0, 2.85f, 1.45f), parent: engine.Transform).Transform;

    /// <summary>Adds a train that crosses the background at intervals.</summary>
    protected AP_Train AddTrain(Vector3 position, Colour colour, float size = .8f)
    {
        var sceneObject = Add("Train", position);
        var view = sceneObject.AddChild("View");
        view.AddTouchArea(new(6 * size, 2.4f * size, 1), new(0, 1.2f * size, 0));
        var (engine, wagon) = AddCarriages(view.Transform, colour, size);
        return sceneObject.Add<AP_Train>(train =>
        {
            train.trainView = view;
            train.smokeStack = AddChimney(engine);
            train.conductorAttachPoint = AddRider("Cab", Characters.TrainDriver, engine, new(0, 1.02f, -1.75f), isSeat: false);
            train.passengerAttachPoint = AddRider("Wagon", Characters.Tom, wagon, new(0, 1.1f, 0), isSeat: true);
        });
    }

    AttachPoint AddRider(string name, Appearance appearance, SceneObject parent, Vector3 position, bool isSeat)
    {
        var seat = AddSeat<AttachPoint>(name, position, yaw: 90, isSeat, parent.Transform);
        var rider = AddFigure<MobbiTottle>(appearance, parent: seat.Transform, yaw: 0);
        rider.Object.DisableColliders();
        seat.attachedItem = rider;
        return seat;
    }

    /// <summary>Adds a photographer who visits the scene and takes photos.</summary>
    /// <param name="cameras">Cameras that take the photos, in turn.</param>
    public AP_Photographer AddPhotographer(Vector3 position, params Camera[] cameras)
    {
        // The canvas is close to the camera, so that no object of the scene covers the photos.
        var photos = AddCanvas("Photos", new(1280, 720), distance: 2.5f).AddPhotos(cameras);
        var figure = AddFigure<AP_Photographer>(Characters.Photographer, position);
        figure.WithCamera(photos);
        return figure;
    }

    protected void AddSun(Vector3 position, float size)
    {
        var sceneObject = Add("Sun", position, scale: size);
        sceneObject.AddTouchArea(1.9f);
        var disc = sceneObject.AddPart("Disc", ParkToys.SunDisc);
        sceneObject.AddPart("Face", ParkToys.SunFace);
        sceneObject.Add<AP_Sun>(sun =>
        {
            sun.rotatingParts = disc.Transform;
            sun.rays = [.. Enumerable.Range(0, 12).Select(i => AddRay(disc, i * 30))];
        });
    }

    static Transform AddRay(SceneObject disc, float degrees)
    {
        var direction = Angle.Direction(degrees);
        float rotation = float.RadiansToDegrees(MathF.Atan2(-direction.X, direction.Y));
        return disc.AddPart("Ray", ParkToys.SunRay, new(direction * 1.35f, 0), new(0, 0, rotation)).Transform;
    }

    /// <summary>Adds a cloud that drifts across the sky and rains when touched.</summary>
    /// <param name="maxX">X coordinate at which the cloud leaves the sky and reappears on the other side.</param>
    protected void AddCloud(Vector3 position, float size, float maxX)
    {
        var cloud = Add(CloudPrefabs.WanderingCloud, position, scale: size).Require<Cloud2022>();
        cloud.xMinMax = new(-maxX, maxX);
        cloud.rainTouchType = MobbiTouchInputType.TouchBegin;
    }

    /// <summary>Returns the hold points of the left and the right hand, excluding the one for both hands.</summary>
    public static List<PropHoldPoint> GetHands(MobbiTottle figure) =>
        figure.Object.GetAllInChildren<PropHoldPoint>(includeInactive: true)
        .FindAll(static hand => hand.holdPosition != HoldPosition.BothHands);

    /// <summary>Creates the prefab of a balloon.</summary>
    /// <param name="hands">Hands that can hold the balloon.</param>
    /// <param name="colours">Colours of the balloons, which are used in turn.</param>
    protected BaseProp AddBalloon(HoldPosition hands, float size, params Colour[] colours)
    {
        var toy = Add(Toy.Balloon(new(0xFFFFFF)), scale: size, name: "Balloon");
        var prop = toy.AddProp<Balloon>(hands, balloon => balloon.balloonColors = [.. colours]);
        prop.returnToOrigin = false;
        MakeTemplate(toy);
        return prop;
    }

    /// <summary>Adds a balloon seller who visits the scene with a bunch of balloons.</summary>
    /// <param name="hands">Hands that can receive a balloon.</param>
    /// <param name="depth">Z coordinate of the plane in which the player drags balloons.</param>
    public AP_BalloonSeller AddSeller(Vector3 position, List<PropHoldPoint> hands, float depth)
    {
        var balloonPrefab = AddBalloon(HoldPosition.LeftHand | HoldPosition.RightHand, size: 1.1f,
            Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom);
        var seller = AddFigure<AP_BalloonSeller>(Characters.Clown, position);
        var sellerHands = GetHands(seller);
        var rightHand = sellerHands.First(static hand => hand.holdPosition == HoldPosition.RightHand);
        var leftHand = sellerHands.First(static hand => hand.holdPosition == HoldPosition.LeftHand);
        var bunch = rightHand.Object.AddChild("Bunch");
        seller.balloonHoldPoint = AddSeat<AttachPoint>("Free hand", yaw: 0, triggersSit: false, parent: leftHand.Transform);
        seller.balloonPrefab = balloonPrefab;
        seller.balloonDraggingPlane = new(0, 0, depth);
        seller.sceneTottleBalloonHoldPoints = hands;
        bunch.Add<AP_BalloonBunch>(balloons =>
        {
            balloons.seller = seller;
            balloons.ballonHolders = [AddHolder(tilt: -24), AddHolder(tilt: 0), AddHolder(tilt: 24)];
        });
        return seller;

        AttachPoint AddHolder(float tilt)
        {
            var holder = AddSeat<AttachPoint>("Balloon", yaw: 0, triggersSit: false, parent: bunch.Transform);
            holder.Transform.LocalEulerAngles = new(0, 0, tilt);
            return holder;
        }
    }
}
