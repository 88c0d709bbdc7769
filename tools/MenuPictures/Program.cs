// Renders the menu pictures from toy models. Run it from the root of the repository:
//   dotnet run -c Release --project tools/MenuPictures [NAME ...]
// A name is that of an activity, "Land", "Bricks", "Egg", "Friends" or "Icon". Without names, all pictures are rendered.
using Toybox.MenuPictures;

const string Assets = "src/game/assets/";
const string Pictures = Assets + "Pictures/";
using var exporter = new ImageExporter();

foreach (var vignette in Vignettes.All)
    if (IsRequested($"{vignette.Id}")) SaveVignette(vignette);
if (IsRequested("Land")) SaveLand();
if (IsRequested("Bricks")) SaveBricks();
if (IsRequested("Egg")) exporter.SaveImage(new EggScene(), width: 200, height: 200, $"{Pictures}Egg.webp");
if (IsRequested("Friends")) exporter.SaveImage(new FriendsScene(), width: 1280, height: 640, $"{Pictures}Friends.webp");
if (IsRequested("Icon")) SaveAppIcon();

bool IsRequested(string name) => args.Length == 0 || args.Contains(name);

void SaveVignette(Vignette vignette)
{
    const float CircleCorners = .5f;
    const float IconCorners = .13f;
    const float BannerCorners = .09f;
    string file = $"{vignette.Id}.webp";
    exporter.SaveImage(new VignetteScene(vignette), width: 480, height: 480, $"{Assets}Assets/VyxMain/MainMenuIcons/{file}",
        vignette.IsPuzzle ? CircleCorners : IconCorners);
    // There are no banners for puzzle activities.
    if (vignette.IsPuzzle) return;
    exporter.SaveImage(new VignetteScene(vignette, isWide: true), width: 820, height: 512,
        $"{Assets}Assets/VyxMain/MainMenuBanners/{file}", BannerCorners);
}

void SaveLand()
{
    foreach (var strip in LandStrips.All)
    {
        exporter.SaveImage(new LandScene(strip, isNight: false), strip.Width, strip.Height, $"{Pictures}Land/{strip.Name} day.webp");
        exporter.SaveImage(new LandScene(strip, isNight: true), strip.Width, strip.Height, $"{Pictures}Land/{strip.Name} night.webp");
    }
}

void SaveBricks()
{
    for (int i = 0; i < BrickScene.Count; i++)
        exporter.SaveImage(new BrickScene(i), width: 200, height: 200, $"{Pictures}Bricks/{i:00}.webp");
}

void SaveAppIcon()
{
    using var icon = exporter.Render(new IconScene(), width: 1024, height: 1024, cornerFraction: .22f);
    IconFiles.Save(icon, $"{Assets}Icon.png", "src/game/Packaging/toybox.ico", "src/game/Packaging/toybox.icns");
}
