using Mobbi;
using Mobbi.Tottle;
using Toybox.Toys.Effects;

namespace Toybox.Examples;

/// <summary>
/// Friends pose before a painted wall. The camera takes real photos of them from three sides, the wall has more than one picture, and when
/// the elephant stamps, everything shakes.
/// </summary>
sealed class PhotoCorner : Scene
{
    static readonly Vector3 spot = new(-.6f, 0, 3.4f);

    protected override void Build()
    {
        Add<Stage>().Mood = Moods.Day;
        this.Pave(6, -2, 3, static (x, z, share) => (x + z) % 2 == 0 ? Palette.Honey.Mix(Palette.Straw, .35f + share * .05f)
            : Palette.Straw);
        this.RaiseHills();
        this.HangSky(new(16.5f, 14.4f, 44), false, new Vector3(-15, 14, 40));
        var rig = Add("Camera rig", new(0, 8, -24), new(6, 0, 0));
        var eye = rig.Child("Camera").With<Camera>(static it => it.IsMain = true);
        rig.With<CameraEffects>(effects => effects.camTransform = eye.Transform);

        Wall();
        var booth = PhotoBooth();
        Friend(Folk.Leo, spot + new Vector3(-2.6f, 0, 0), 168, booth);
        Friend(Folk.Amara, spot + new Vector3(-.4f, 0, -.5f), 180, booth);
        Friend(Folk.Grandmother, spot + new Vector3(1.9f, 0, 0), 192, booth);
        Add(Toy.Animal("dog"), spot + new Vector3(.9f, 0, -2.2f), 172).With<Friend>().sound = "dog_bark";

        var elephant = Add(Toy.Animal("elephant"), new(8.6f, 0, 5), 215, 1.15f, name: "Elephant");
        elephant.With<Stamper>();
        Add(Toy.FlowerTub(), new(-9.8f, 0, 5.4f));
        Add(Toy.FlowerTub(Palette.Ocean), new(11.9f, 0, 1));
        Add(Toy.Bush(), new(-12.4f, 0, 8), 0, 1.4f);
        Add(Toy.AppleTree(), new(12.6f, 0, 9), 30, 1.15f);
        Find("Photo camera")!.Get<PhotoGame>()!.confetti = Confetti(booth);
    }

    void Friend(Look look, Vector3 at, float yaw, PhotoGame booth)
    {
        var friend = Add(Toy.Person(look), at, yaw, 1.1f);
        friend.WithHead<TottleHead>(head => booth.models.Add(head));
        booth.faces.Add(friend.WithFace<TottleHumanFace>());
        friend.With<Grimacer>().next = booth.faces.Count * 2;
    }

    void Wall()
    {
        Add(new Toy
        {
            Name = "Wall", Role = Role.Toy, Solids = [], Model = Model.Of(static b =>
            {
                b.Paint = Palette.Milk;
                b.Block(new(11.4f, 6.9f, .5f), .18f);
                b.Paint = Palette.Poppy;
                foreach (float x in stackalloc[] { -5.9f, 5.9f }) b.Tube(.28f, 14, new(x, 0, 0), new(x, 7.2f, 0));
                foreach (float x in stackalloc[] { -5.9f, 5.9f }) b.Ball(new(x, 7.4f, 0), new Vector3(.42f), 6);
            }),
        }, new(spot.X, 0, 6.6f));
        var sheet = Add("Scenery", new(spot.X, 3.5f, 6.25f));
        var picture = sheet.With<SpriteRenderer>();
        (picture.Picture, picture.Size) = (PhotoWalls.All[0], new(10.2f, 6.1f));
        sheet.With<BoxCollider>().Size = new(10.2f, 6.1f, .1f);
        int shown = 0;
        sheet.With<Tickled>().Tapped += () =>
        {
            picture.Picture = PhotoWalls.All[++shown % PhotoWalls.All.Count];
            sheet.Transform.PunchScale(new(.04f, .04f, 0), .5f, 3);
            Sound.Play("page_turn", sheet.Transform);
        };
    }

    PhotoGame PhotoBooth()
    {
        var toy = Add(new Toy
        {
            Name = "Photo camera", Solids = [Solid.Box(new(3, 4.6f, 2.4f), new(0, 2.3f, 0))], Model = Model.Of(static b =>
            {
                b.Paint = Palette.Cocoa.Mix(Palette.Honey, .3f).Shine(.5f);
                for (int i = 0; i < 3; i++)
                {
                    var way = Angle.Way(90 + i * 120) * 1.1f;
                    b.Tube(.12f, 9, new(way.X, 0, way.Y), new(0, 2.5f, 0));
                }
                b.Paint = Palette.Lagoon;
                using (b.At(0, 2.5f, 0)) b.Block(new(2.3f, 1.5f, 1.2f), .22f);
                b.Paint = Palette.Poppy.Shine(1);
                using (b.At(.72f, 4, 0)) b.Turn(18, .06f, new(.28f, 0), new(.28f, .22f), new(0, .26f));
                b.Paint = Palette.Honey;
                using (b.At(-.6f, 4, 0)) b.Block(new(.7f, .34f, .6f), .1f);
                b.Paint = Palette.Milk;
                using (b.At(new Vector3(0, 3.2f, .5f), pitch: 90)) b.Turn(28, .08f, new(.72f, 0), new(.72f, .45f), new(.5f, .5f),
                    new(.46f, .3f), new(0, .3f));
                b.Paint = Palette.Night.Shine(1);
                using (b.At(new Vector3(0, 3.2f, .8f), pitch: 90)) b.Turn(24, .05f, new(0, 0), new(.46f, 0), new(.3f, .16f), new(0, .2f));
            }),
        }, new(-7.6f, 0, -1.2f), 48);

        var canvas = Add<UiRoot>(name: "Photos");
        canvas.ReferenceSize = new(1280, 720);
        Vector3 from = spot + new Vector3(0, 2.2f, 0);
        var photos = canvas.AddPhotos(Lens(new(-3.4f, 2.8f, -6.4f)), Lens(new(.2f, 1.5f, -7)), Lens(new(3.2f, 4.2f, -6.2f)));
        return toy.With<PhotoGame>(game => (game.photos, game.subject) = (photos, from));

        Camera Lens(Vector3 at) => this.AddLens(from + at, from + new Vector3(0, .2f, 0));
    }

    CelebrationConfetti Confetti(PhotoGame booth)
    {
        SceneObject Cannon(string name, Vector3 at, Vector3 angles)
        {
            var cannon = Add(Spray.Confetti, at, name: name);
            cannon.Transform.LocalAngles = angles;
            return cannon;
        }

        SceneObject left = Cannon("Left cannon", new(-12, 5, 2), new(-40, 60, 0)), top = Cannon("Top cannon", new(0, 14, 2), new(80, 0, 0)),
            right = Cannon("Right cannon", new(12, 5, 2), new(-40, -60, 0));
        return Add("Party").With<CelebrationConfetti>(it =>
            (it.activeSceneCheckObject, it.confettiLeft, it.confettiCenter, it.confettiRight) =
            (booth.Object, left.Get<ParticleSystem>(), top.Get<ParticleSystem>(), right.Get<ParticleSystem>()));
    }
}
