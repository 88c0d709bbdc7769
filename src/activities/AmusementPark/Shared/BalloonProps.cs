namespace Mobbi.AmusementPark;

/// <summary>Adds balloons and a balloon seller to the amusement park's scenes.</summary>
static class BalloonProps
{
    /// <summary>Adds a balloon prefab.</summary>
    /// <param name="hands">Hands that can hold the balloon.</param>
    /// <param name="colours">Colours that successive balloons cycle through.</param>
    public static BaseProp AddBalloon(this SubScene scene, HoldPosition hands, float size, params Colour[] colours)
    {
        var toy = scene.Add(Toy.Balloon(new(0xFFFFFF)), scale: size, name: "Balloon");
        var prop = toy.AddProp<Balloon>(hands, balloon => balloon.balloonColors = [.. colours]);
        prop.returnToOrigin = false;
        SubScene.MakeTemplate(toy);
        return prop;
    }

    /// <summary>Adds a balloon seller who visits the scene with a bunch of balloons.</summary>
    /// <param name="hands">Hands that can receive a balloon.</param>
    /// <param name="depth">Z coordinate of the plane in which the player drags balloons.</param>
    public static AP_BalloonSeller AddSeller(this SubScene scene, Vector3 position, List<PropHoldPoint> hands, float depth)
    {
        var balloonPrefab = scene.AddBalloon(HoldPosition.LeftHand | HoldPosition.RightHand, size: 1.1f,
            Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom);
        var seller = scene.AddFigure<AP_BalloonSeller>(Characters.Clown, position);
        var sellerHands = ParkSubScene.GetHands(seller);
        var rightHand = sellerHands.First(static hand => hand.holdPosition == HoldPosition.RightHand);
        var leftHand = sellerHands.First(static hand => hand.holdPosition == HoldPosition.LeftHand);
        var bunch = rightHand.Object.AddChild("Bunch");
        seller.balloonHoldPoint = scene.AddAttachPoint<AttachPoint>("Free hand", yaw: 0, isSeat: false, parent: leftHand.Transform);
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
            var holder = scene.AddAttachPoint<AttachPoint>("Balloon", yaw: 0, isSeat: false, parent: bunch.Transform);
            holder.Transform.LocalEulerAngles = new(0, 0, tilt);
            return holder;
        }
    }
}
