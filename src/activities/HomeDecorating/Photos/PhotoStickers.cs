namespace Mobbi.HomeDecorating;

/// <summary>Stickers for the wall on which the player hangs photos: framed photos, and numbers to hang between them.</summary>
static class PhotoStickers
{
    static readonly InteractiveToy skatingDuck = new("Duck on a skateboard", static sceneObject =>
    {
        Toy.Skateboard().Instantiate(sceneObject.Transform);
        Toy.RubberDuck().Instantiate(sceneObject.Transform, new(0, .38f, 0)).Transform.LocalScale = new(1.6f);
    });

    static readonly Toy[] numbers = [.. Enumerable.Range(1, 9).Select(CreateNumber)];

    static readonly string[] frameColours = ["#c98a4b", "#fffaf0", "#d6584a", "#3f7fc4", "#e8b23c", "#5f9e63"];

    enum Ground { Meadow, Sea, Night, Room, Snow }

    /// <summary>Adds the three photo walls to the sticker game, with photos and numbers as stickers.</summary>
    public static void AddSheetsTo(StickerGame game)
    {
        int photoCount = 0;
        Portrait giraffeHead = new(Toy.Animal("giraffe")) { CloseUpJoint = Joint.Head, Yaw = 200 };
        game.AddSheet(Wallpapers.Leaves,
        [
            AddPhoto(Toy.Animal("giraffe"), SFX.hd_sticker_giraffe1, Ground.Meadow),
            AddPhoto(Toy.Rocket(), SFX.hd_sticker_rocket, Ground.Night),
            AddPhoto(Toy.CamperVan(), SFX.hd_sticker_campvan, Ground.Meadow),
            AddPhoto(Toy.Cake(), SFX.hd_sticker_cake, Ground.Room),
            AddPortrait(Characters.Bellun, SFX.hd_sticker_girl),
            AddPhoto(Toy.Carousel(), SFX.hd_sticker_carousel, Ground.Meadow),
            AddPhoto(Toy.Animal("penguin"), SFX.hd_sticker_penguin, Ground.Snow),
            AddPhoto(Toy.Car(), SFX.hd_sticker_car, Ground.Meadow),
            AddPhoto(skatingDuck, SFX.hd_sticker_duckyonaskate, Ground.Room),
            AddNumber(1),
            AddNumber(2),
            AddNumber(3),
        ]);
        game.AddSheet(Wallpapers.Dots,
        [
            AddPhoto(Toy.Balloons(), SFX.hd_sticker_balloons, Ground.Meadow),
            AddPhoto(Toy.Person(Characters.Firefighter), SFX.hd_sticker_firefighter, Ground.Meadow),
            AddPhoto(Toy.SailingBoat(), SFX.hd_sticker_boating, Ground.Sea),
            AddPhoto(Toy.Spaghetti(), SFX.hd_sticker_dinner, Ground.Room),
            AddPhoto(Toy.RacingCar(), SFX.hd_sticker_fancycar, Ground.Meadow),
            AddPortrait(Characters.Harlo, SFX.hd_sticker_feelinggood),
            AddPhoto(Toy.Person(Characters.IceSkater), SFX.hd_sticker_iceskating, Ground.Snow),
            AddPhoto(Toy.Digger(), SFX.hd_sticker_construction, Ground.Meadow),
            AddPhoto(Toy.Guitar(), SFX.hd_sticker_song, Ground.Room),
            AddNumber(4),
            AddNumber(5),
            AddNumber(6),
        ]);
        game.AddSheet(Wallpapers.Flowers,
        [
            AddPhoto(Toy.Submarine(), SFX.hd_sticker_submarine, Ground.Sea),
            AddPhoto(Toy.Plane(), SFX.hd_sticker_plane, Ground.Sea),
            AddPhoto(Toy.Campfire(), SFX.hd_sticker_fire, Ground.Night),
            AddPhoto(Toy.Person(Characters.Doctor), SFX.hd_sticker_doc, Ground.Room),
            AddPhoto(Toy.Carrot(), SFX.hd_sticker_carrot, Ground.Meadow),
            AddPortrait(Characters.Santa, SFX.hd_sticker_santa),
            AddPhoto(Toy.Parasol(), SFX.hd_sticker_summer, Ground.Sea),
            AddFramed(giraffeHead, "Giraffe", SFX.hd_sticker_giraffe2, Ground.Meadow),
            AddNumber(7),
            AddNumber(8),
            AddNumber(9),
        ]);

        StickerUIElement AddPortrait(Appearance appearance, string sound) =>
            AddFramed(new(Toy.Person(appearance)) { CloseUpJoint = Joint.Head }, appearance.Name, sound, Ground.Room);

        StickerUIElement AddPhoto(IPrefab toy, string sound, Ground ground) => AddFramed(new(toy), toy.Name, sound, ground);

        StickerUIElement AddNumber(int number)
        {
            var toy = numbers[number - 1];
            var picture = StickerPrefabs.RenderPicture(toy, yaw: 0);
            string sound = SceneController_PHOT.GetNumberWord(number);
            return game.CreateTrayButton<Sticker>(picture, sound, size: 280, mirrorable: false, name: toy.Name);
        }

        // Every third photo is round, and the colours of the frames alternate.
        StickerUIElement AddFramed(Portrait portrait, string name, string sound, Ground ground)
        {
            bool isRound = photoCount % 3 == 2;
            var frame = CreateFrameTexture(isRound, frameColours[photoCount % frameColours.Length], ground);
            photoCount++;
            var button = game.CreateTrayButton<Sticker>(frame, sound, Wallpapers.PhotoSize, name: $"Photo of {name}");
            var picture = portrait with { Width = 256, Margin = .03f };
            return button.WithOverlay(picture.CreateTexture(), scale: .68f);
        }
    }

    /// <summary>Creates the model of a large number. Neighbouring numbers have different colours.</summary>
    static Toy CreateNumber(int number) => new()
    {
        Name = $"Number {number}",
        CollisionShapes = [],
        Model = Model.Create(mesh =>
        {
            mesh.Paint = (number % 3) switch
            {
                0 => Palette.Leaf,
                1 => Palette.Poppy,
                _ => Palette.Ocean,
            };
            mesh.AddGlyph((char)('0' + number), height: 3, thickness: .15f);
        }),
    };

    // Draws the texture of a photo frame with a background for the photo.
    static Texture CreateFrameTexture(bool isRound, string colour, Ground ground)
    {
        // Returns the outline of the photo frame as SVG, reduced by an inset on all sides.
        string Shape(int inset, string style)
        {
            if (isRound) return $"<circle cx='160' cy='160' r='{160 - inset}' {style}/>";
            int size = 320 - 2 * inset;
            int cornerRadius = Math.Max(6, 30 - inset / 2);
            return $"<rect x='{inset}' y='{inset}' width='{size}' height='{size}' rx='{cornerRadius}' {style}/>";
        }

        string shadow = Shape(inset: 9, "fill='#4a2c14' opacity='.26'");
        string frame = Shape(inset: 8, $"fill='{colour}'");
        string shine = Shape(inset: 13, "fill='none' stroke='#fff' stroke-opacity='.35' stroke-width='5'");
        string innerShadow = Shape(inset: 32, "fill='#5a3a20' fill-opacity='.35'");
        string mount = Shape(inset: 35, "fill='#fffdf4'");
        string viewOutline = Shape(inset: 48, "");
        return Texture.FromSvg($"""
            <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 320 320'>
            <g transform='translate(4 9)'>{shadow}</g>
            {frame}
            {shine}
            {innerShadow}
            {mount}
            <clipPath id='view'>{viewOutline}</clipPath>
            <g clip-path='url(#view)'>{GetViewSvg(ground)}</g>
            </svg>
            """, width: 320, height: 320);
    }

    // Returns the background of a photo as SVG.
    static string GetViewSvg(Ground ground) => ground switch
    {
        Ground.Meadow => """
            <rect width='320' height='320' fill='#bfe6f5'/><circle cx='236' cy='92' r='24' fill='#fff0b0'/>
            <path d='M0 214 Q90 170 180 206 T320 196 V320 H0Z' fill='#9fd07e'/>
            <path d='M0 250 Q120 222 320 246 V320 H0Z' fill='#84bd68'/>
            """,
        Ground.Sea => """
            <rect width='320' height='320' fill='#d3f0f7'/>
            <path d='M60 108 q14 -24 36 -12 q18 -16 34 4 q18 2 14 18 H64Z' fill='#ffffff'/>
            <path d='M0 196 H320 V320 H0Z' fill='#5fb9d8'/>
            <path d='M0 236 q20 -14 40 0 t40 0 t40 0 t40 0 t40 0 t40 0 t40 0 t40 0 V320 H0Z' fill='#4aa3c6'/>
            """,
        Ground.Night => """
            <rect width='320' height='320' fill='#3a4590'/><g fill='#ffeaa0'><circle cx='84' cy='92' r='5'/>
            <circle cx='132' cy='70' r='4'/><circle cx='226' cy='84' r='6'/><circle cx='250' cy='150' r='4'/>
            <circle cx='74' cy='166' r='4'/><circle cx='190' cy='120' r='3'/></g>
            <path d='M0 240 Q160 206 320 240 V320 H0Z' fill='#57629f'/>
            """,
        Ground.Snow => """
            <rect width='320' height='320' fill='#a9cdea'/>
            <path d='M0 200 L80 120 L150 196 L226 132 L320 214 V320 H0Z' fill='#c9def0'/>
            <path d='M0 232 Q160 202 320 236 V320 H0Z' fill='#f7fbff'/>
            """,
        _ => """
            <rect width='320' height='320' fill='#ffe3b8'/><g stroke='#ffd79e' stroke-width='14'>
            <path d='M70 0 V320 M114 0 V320 M158 0 V320 M202 0 V320 M246 0 V320'/></g>
            <rect y='232' width='320' height='90' fill='#d99c66'/>
            """,
    };
}
