using SkiaSharp;
using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays;

/// <summary>Sub-scene of the art class: a table seen from above, with a drawing that the player decorates with stickers.</summary>
sealed class ArtScene : SchoolSubScene
{
    /// <summary>
    /// Width of the drawing, in canvas units. The drawing just fits between the two arrow buttons on the narrowest screen.
    /// </summary>
    const float SheetWidth = 1640;

    static readonly Colour table = new(0x5FB7AE);

    public override float ToyScale => 1;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay;
        SetSoundscape("stickers", around: "class");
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
        Colour[] paints = [Palette.Poppy, Palette.Honey, Palette.Milk, Palette.Plum, Palette.Blossom, Palette.Ocean];
        (float X, float Z, float Size)[] spots =
        [
            (-10.4f, 1.6f, 1.6f), (-9.2f, -5.2f, 2.2f), (10.3f, -4.4f, 1.7f), (9.6f, 3.4f, 2.3f), (-13, -1.2f, 1.3f), (13.2f, 0, 2),
            (-8, 5.6f, 1.4f),
        ];
        for (int i = 0; i < spots.Length; i++)
        {
            var (x, z, size) = spots[i];
            var spot = Add("Paint", new(x, .03f, z), new(90, 0, 0));
            spot.AddRenderer(DrawPaintSpot(seed: i), new(size), order: -5).Colour = paints[i % paints.Length];
        }
    }

    static Texture DrawPaintSpot(int seed) => Texture.FromDrawing(128, 128, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        var random = new Random(seed);
        canvas.DrawCircle(64, 64, 30, paint);
        for (int i = 0; i < 9; i++)
        {
            var direction = Angle.Direction(i * 40 + random.Next(30));
            float distance = 26 + random.Next(10);
            canvas.DrawCircle(64 + direction.X * distance, 64 + direction.Y * distance, 7 + random.Next(7), paint);
            if (i % 3 == 0) canvas.DrawCircle(64 + direction.X * 55, 64 + direction.Y * 55, 4, paint);
        }
    });

    void AddTools()
    {
        Colour[] crayons = [Palette.Poppy, Palette.Carrot, Palette.Leaf, Palette.Ocean, Palette.Plum];
        for (int i = 0; i < crayons.Length; i++)
            AddToy(Toy.Crayon(crayons[i]), -10.6f - .9f * i % 2.6f, -3.4f + 1.15f * i, 2.2f, 70 + 31 * i % 60, "school/crayon");
        Add(Toy.PaintPot(Palette.Honey), new(10.3f, 0, -1.9f), scale: 1.5f).AddTapResponse("sfx_bucket_ontap");
        Add(Toy.PaintPot(Palette.Poppy), new(11.2f, 0, 3.3f), scale: 1.5f).AddTapResponse("sfx_bucket_ontap");
        AddToy(Toy.Paintbrush(Palette.Ocean), 10.4f, -5.5f, 2, 20, "sfx_paper_rustle");
    }

    void AddToy(Toy toy, float x, float z, float size, float angle, string sound)
    {
        var sceneObject = Add(toy, new(x, .12f * size, z), scale: size);
        sceneObject.Transform.LocalEulerAngles = new(90, angle, 0);
        sceneObject.AddTapResponse(sound);
    }
}
