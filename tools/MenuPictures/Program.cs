// Draws the pictures of the menus from toys: `dotnet run -c Release --project tools/MenuPictures [NAME ...]`, from the root of the
// repository. Names choose activities, "Land", "Bricks", "Egg", "Friends" or "Icon"; without any, everything is drawn.
using Toybox;
using Toybox.MenuPictures;

const string Assets = "src/game/assets/";
using var printer = new ImageExporter();

foreach (var vignette in Vignettes.All)
{
    string name = vignette.Id.ToString();
    if (!Wanted(name)) continue;
    bool isPuzzle = name.StartsWith("Puzzle_", StringComparison.Ordinal);
    // Icons of puzzle activities are round, and there are no banners for them.
    printer.SaveImage(new VignetteScene(vignette), width: 480, height: 480, $"{Assets}Assets/VyxMain/MainMenuIcons/{name}.webp",
        isPuzzle ? .5f : .13f);
    if (!isPuzzle)
        printer.SaveImage(new VignetteScene(vignette, isWide: true), width: 820, height: 512,
            $"{Assets}Assets/VyxMain/MainMenuBanners/{name}.webp", cornerFraction: .09f);
}
if (Wanted("Land"))
    foreach (var strip in LandStrips.All)
        foreach (bool isNight in new[] { false, true })
            printer.SaveImage(new LandScene(strip, isNight), strip.Width, strip.Height,
                $"{Assets}Pictures/Land/{strip.Name} {(isNight ? "night" : "day")}.webp");
if (Wanted("Bricks"))
    for (int i = 0; i < BrickScene.Count; i++)
        printer.SaveImage(new BrickScene(i), width: 200, height: 200, $"{Assets}Pictures/Bricks/{i:00}.webp");
if (Wanted("Egg")) printer.SaveImage(new EggScene(), width: 200, height: 200, $"{Assets}Pictures/Egg.webp");
if (Wanted("Friends")) printer.SaveImage(new FriendsScene(), width: 1280, height: 640, $"{Assets}Pictures/Friends.webp");

if (Wanted("Icon"))
    using (var icon = printer.Render(new IconScene(), width: 1024, height: 1024, cornerFraction: .22f))
        IconFiles.Save(icon, $"{Assets}Icon.png", "src/game/Packaging/toybox.ico", "src/game/Packaging/toybox.icns");

bool Wanted(string name) => args.Length == 0 || args.Contains(name);
