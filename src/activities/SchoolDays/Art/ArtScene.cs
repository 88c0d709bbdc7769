using SkiaSharp;
using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays;

/// <summary>Sub-scene of the art class: a table seen from above, with a drawing that the player decorates with stickers.</summary>
sealed class ArtScene : SchoolSubScene
{
    /// <summary>
    /// Width of the drawing on the table, in canvas units. The drawing just fits between the two arrow buttons on the narrowest screen.
    /// </summary>
    const float SheetWidth = 1640;

    static readonly Colour table = new(0x5FB7AE);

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
        AddPaintSpot(Palette.Poppy, -10.4f, 1.6f, size: 1.6f, seed: 0);
        AddPaintSpot(Palette.Honey, -9.2f, -5.2f, size: 2.2f, seed: 1);
        AddPaintSpot(Palette.Milk, 10.3f, -4.4f, size: 1.7f, seed: 2);
        AddPaintSpot(Palette.Plum, 9.6f, 3.4f, size: 2.3f, seed: 3);
        AddPaintSpot(Palette.Blossom, -13, -1.2f, size: 1.3f, seed: 4);
        AddPaintSpot(Palette.Ocean, 13.2f, 0, size: 2, seed: 5);
        AddPaintSpot(Palette.Poppy, -8, 5.6f, size: 1.4f, seed: 6);
    }

    void AddPaintSpot(Colour colour, float x, float z, float size, int seed)
    {
        var spot = Add("Paint", new(x, .03f, z), new(90, 0, 0));
        spot.AddRenderer(DrawPaintSpot(seed), new(size), order: -5).Colour = colour;
    }

    static Texture DrawPaintSpot(int seed) => Texture.FromDrawing(width: 128, height: 128, canvas =>
    {
        const float Centre = 64;
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        var random = new Random(seed);
        canvas.DrawCircle(Centre, Centre, radius: 30, paint);
        for (int i = 0; i < 9; i++)
        {
            var direction = Angle.Direction(i * 40 + random.Next(30));
            float distance = 26 + random.Next(10);
            float radius = 7 + random.Next(7);
            canvas.DrawCircle(Centre + direction.X * distance, Centre + direction.Y * distance, radius, paint);
            bool hasDroplet = i % 3 == 0;
            if (hasDroplet) canvas.DrawCircle(Centre + direction.X * 55, Centre + direction.Y * 55, radius: 4, paint);
        }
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
