using Toybox.Toys.Cards;

namespace Mobbi.OnTheRoad;

/// <summary>User interface of the road trip: the bingo card, the radio and the photos.</summary>
sealed class TripOverlay(SubScene scene, RoadtripSceneController trip)
{
    /// <summary>Adds the user interface, and connects it to the photographers at the stops.</summary>
    public void Build(TripStops stops)
    {
        trip.overlay = scene.AddCanvas("Trip overlay", new(1280, 720), distance: 3.2f);
        AddBingoCard();
        AddRadio();
        trip.photoEffect = scene.AddCanvas("Photos", new(1280, 720), distance: 2.6f).AddPhotos([.. stops.PhotoCameras]);
        foreach (var photographer in stops.Photographers) photographer.WithCamera(trip.photoEffect);
    }

    void AddBingoCard()
    {
        Texture[] faces = [.. RoadsideAnimals.Names.Select(RenderFace)];
        trip.bingo = trip.overlay.Rect.AddBingoCard<RoadBingo>(faces, 3, Palette.Lagoon, squareSize: 116, new(-185, -6), new(.5f, 1));
        // Prevents a swipe on the card from changing the sub-scene.
        trip.bingo.Get<UiImage>()!.ReceivesTouches = true;

        static Texture RenderFace(string kind) =>
            new Portrait(Toy.Animal(kind)) { CloseUpJoint = Joint.Head, Margin = .1f }.CreateTexture();
    }

    void AddRadio()
    {
        var panel = trip.overlay.Rect.AddPanel("Radio", new(0xE8604C), new(336, 146), new(250, -6), new(.5f, 1)).Rect;
        var window = panel.AddPanel("Window", new(0xFFF0CC), new(112), new(0, 4));
        window.ReceivesTouches = false;
        trip.radio = panel.Add<RoadRadio>();
        trip.radio.pictures = [.. RoadSounds.Stations.Select(AddPicture)];
        trip.radio.down = AddButton("Slower", -112, arrowAngle: 180);
        trip.radio.up = AddButton("Faster", 112, arrowAngle: 0);

        SceneObject AddPicture(string kind)
        {
            var portrait = new Portrait(Toy.Animal(kind)) { Yaw = 235 };
            return window.Rect.AddImage(kind, portrait.CreateTexture(), new(100)).Object;
        }

        UiButton AddButton(string name, float x, float arrowAngle)
        {
            var button = panel.AddRoundButton(name, UiTextures.Arrow, Palette.Honey, size: 88, new(x, 4));
            button.Object.Require("Sign").Transform.LocalEulerAngles = new(0, 0, arrowAngle);
            return button;
        }
    }
}
