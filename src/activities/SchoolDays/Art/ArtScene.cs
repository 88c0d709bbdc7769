using SkiaSharp;
using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays;

/// <summary>Art class sub-scene: a table seen from above, with a drawing to decorate with stickers.</summary>
sealed class ArtScene : SchoolSubScene
{
    /// <summary>Width of the drawing, in canvas units. It just fits between the two arrow buttons on the narrowest screen.</summary>
    const float SheetWidth = 1640;

    static readonly Colour table = new(0x5FB7AE);

    /// <summary>Paint stains on the table, to the left and right of the drawing.</summary>
    static readonly (Colour Colour, float X, float Z, float Size)[] paintSpots =
    [
        (Palette.Poppy, -10.4f, 1.6f, 1.6f),
        (Palette.Honey, -9.2f, -5.2f, 2.2f),
        (Palette.Milk, 10.3f, -4.4f, 1.7f),
        (Palette.Plum, 9.6f, 3.4f, 2.3f),
        (Palette.Blossom, -13, -1.2f, 1.3f),
        (Palette.Ocean, 13.2f, 0, 2),
        (Palette.Poppy, -8, 5.6f, 1.4f),
    ];

    public override float ToyScale => 1;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay;
        SetSoundscape("stickers", ambience: "class");
        LookFrom(TableBackdrop.CameraPosition, default);
        Add(new TableBackdrop(Pattern.Boards(table) with { Size = 2.4f }));
        AddPaintSpots();
        AddTools();

        var game = AddCanvas("Sticker pictures", StickerPrefabs.Canvas)
            .AddStickerGame<StickerGame>(Palette.Carrot, new(SheetWidth, SheetWidth * CrayonPicture.Height / CrayonPicture.Width));
        game.backgroundImage.Rect.AnchoredPosition = new(0, -138);
        ArtSheets.AddTo(game);
        AddController<SceneController_ARTC>().stickerGame = game;
    }

    void AddPaintSpots()
    {
        // The index is the random seed for the shape of the stain.
        foreach (var (seed, spot) in paintSpots.Index())
        {
            var paint = Add("Paint", new(spot.X, .03f, spot.Z), new(90, 0, 0));
            paint.AddRenderer(DrawPaintSpot(seed), new(spot.Size), order: -5).Colour = spot.Colour;
        }
    }

    static Texture DrawPaintSpot(int seed) => Texture.FromDrawing(width: 128, height: 128, canvas =>
    {
        const float Centre = 64;
        const int LobeCount = 9;
        const int DegreesPerLobe = 360 / LobeCount;
        const float DropletDistance = 55;
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        var random = new Random(seed);
        canvas.DrawCircle(Centre, Centre, radius: 30, paint);
        for (int lobe = 0; lobe < LobeCount; lobe++)
        {
            var direction = Angle.Direction(lobe * DegreesPerLobe + random.Next(30));
            float distance = 26 + random.Next(10);
            DrawDot(direction, distance, radius: 7 + random.Next(7));
            bool hasDroplet = lobe % 3 == 0;
            if (hasDroplet) DrawDot(direction, DropletDistance, radius: 4);
        }

        void DrawDot(Vector2 direction, float distance, float radius) =>
            canvas.DrawCircle(Centre + direction.X * distance, Centre + direction.Y * distance, radius, paint);
    });

    void AddTools()
    {
        AddCrayons();
        AddPaintPot(Palette.Honey, 10.3f, -1.9f);
        AddPaintPot(Palette.Poppy, 11.2f, 3.3f);
        AddLyingToy(Toy.Paintbrush(Palette.Ocean), 10.4f, -5.5f, scale: 2, angle: 20, sound: "sfx_paper_rustle");
    }

    void AddCrayons()
    {
        Colour[] colours = [Palette.Poppy, Palette.Carrot, Palette.Leaf, Palette.Ocean, Palette.Plum];
        for (int i = 0; i < colours.Length; i++)
        {
            float x = -10.6f - .9f * i % 2.6f;
            float z = -3.4f + 1.15f * i;
            float angle = 70 + 31 * i % 60;
            AddLyingToy(Toy.Crayon(colours[i]), x, z, scale: 2.2f, angle, sound: "school/crayon");
        }
    }

    void AddLyingToy(Toy toy, float x, float z, float scale, float angle, string sound)
    {
        var sceneObject = Add(toy, new(x, .12f * scale, z), scale: scale);
        sceneObject.Transform.LocalEulerAngles = new(90, angle, 0);
        sceneObject.AddTapResponse(sound);
    }

    void AddPaintPot(Colour colour, float x, float z) =>
        Add(Toy.PaintPot(colour), new(x, 0, z), scale: 1.5f).AddTapResponse(sound: "sfx_bucket_ontap");
}
