// Generates the toy catalogue docs/toys.md with a picture of each toy, and docs/shared.md. Run it from the root of the repository.
// The argument "shared" generates only docs/shared.md, and "text" keeps the existing pictures.
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;
using Toybox;
using Toybox.ToyBook;

SharedComponentsPage.WritePage();
if (args is ["shared"]) return;

const int Columns = 4;
bool keepsPictures = args is ["text"];
Directory.CreateDirectory("docs/toys");
if (!keepsPictures)
    foreach (string old in Directory.GetFiles("docs/toys")) File.Delete(old);
Screen.Resize(width: 200, height: 150);
using var window = new Window("Toybox", width: 64, height: 64, offscreen: true);
using var easel = new FrameRenderer(window.GL);
var links = new List<string>();
var catalogue = new StringBuilder();

// Each section of the catalogue is a folder of source files or a single source file.
foreach (string shelf in Directory.GetFileSystemEntries("src/toys/Shelves").Order())
{
    string[] files = Directory.Exists(shelf) ? [.. Directory.GetFiles(shelf, "*.cs").Order()] : [shelf];
    string[] cells = [.. files.SelectMany(FindToyMethods).SelectMany(DrawToys)];
    if (cells.Length == 0) continue;
    AppendSection(Path.GetFileNameWithoutExtension(shelf), cells);
}
File.WriteAllText("docs/toys.md", $"""
    # Toy catalogue

    Every toy is a prefab that you can add to any scene:

    ```csharp
    Add(Toy.FireEngine(), at: new(3, 0, 1));                       // on the ground; x is right, z is away from the camera
    Add(Toy.Tractor(Palette.Poppy), at: new(0, 0, 2), yaw: 90, scale: 1.5f);
    ```

    - Parameters in brackets are optional. Most of them are colours, such as those of `Palette`.
    - The size is width × height × depth, in units at a `ToyScale` of 1. In code, use the `Bounds` of the toy.
    - To make a toy respond to taps, use `AddTapResponse`. See [Touch input](touch.md#touch-feedback).

    To regenerate this page, run `dotnet run -c Release --project tools/ToyBook`. Add `text` to keep the pictures.

    {string.Join(" · ", links)}

    {catalogue.ToString().TrimEnd()}

    """);

void AppendSection(string section, string[] cells)
{
    links.Add($"[{section}](#{section.ToLowerInvariant()})");
    catalogue.AppendLine($"## {section}\n");
    AppendRow(Enumerable.Repeat(" ", Columns));
    AppendRow(Enumerable.Repeat("---", Columns));
    foreach (var row in cells.Chunk(Columns)) AppendRow(row.Select(static cell => $" {cell} "));
    catalogue.AppendLine();
}

void AppendRow(IEnumerable<string> cells) => catalogue.AppendLine($"|{string.Join('|', cells)}|");

// Returns the factory methods for models in a source file, in the order of their declarations.
static IEnumerable<MethodInfo> FindToyMethods(string file) =>
    Regex.Matches(File.ReadAllText(file), @"public static Toy (\w+)\([^)]*\)")
        .Select(static match => typeof(Toy).GetMethod(match.Groups[1].Value, BindingFlags.Public | BindingFlags.Static)!);

// Saves a picture of the model that a factory method creates by default. For animals and persons, saves a picture of each.
IEnumerable<string> DrawToys(MethodInfo method)
{
    if (method.Name == nameof(Toy.Animal))
        return AnimalCatalogue.Names.Select(kind => Draw(Toy.Animal(kind), "Animal-" + kind, $"Toy.Animal(\"{kind}\")"));
    if (method.Name == nameof(Toy.Person))
        return Characters.All.Select(appearance =>
            Draw(Toy.Person(appearance), "Person-" + appearance.Name, $"Toy.Person({nameof(Characters)}.{appearance.Name})"));
    var parameters = method.GetParameters();
    if (!parameters.All(static parameter => parameter.IsOptional || parameter.IsDefined(typeof(ParamArrayAttribute)))) return [];

    object?[] defaults = [.. parameters.Select(static parameter => parameter.IsOptional
        ? parameter.DefaultValue
        : Array.CreateInstance(parameter.ParameterType.GetElementType()!, 0))];
    string parameterNames = string.Join(", ", parameters.Select(static parameter => $"[{parameter.Name}]"));
    return [Draw((Toy)method.Invoke(null, defaults)!, method.Name, $"Toy.{method.Name}({parameterNames})")];
}

string Draw(Toy toy, string file, string call)
{
    file = $"toys/{file.Replace(' ', '-')}.jpg";
    if (!keepsPictures || !File.Exists("docs/" + file))
    {
        World.Start();
        Scenes.Open(new ToyPageScene(toy));
        World.Simulate(.5f);
        using var bitmap = FramebufferReader.Read(easel.Render(Quality.High), Camera.Main!);
        ImageFile.Save(bitmap, "docs/" + file);
    }
    var size = toy.Bounds.Max - toy.Bounds.Min;
    return $"![]({file})<br>`{call}`<br>{size.X:0.#} × {size.Y:0.#} × {size.Z:0.#}";
}
