// Draws docs/toys.md anew: every toy of the shop as a small picture beside its call, and docs/shared.md; with "shared" only that one.
// Run it from the root of the repository.
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;
using Toybox;
using Toybox.ToyBook;

SharedThings.Draw();
if (args is ["shared"]) return;

const int Columns = 4;
Directory.CreateDirectory("docs/toys");
foreach (string old in Directory.GetFiles("docs/toys")) File.Delete(old);
Screen.Resize(200, 150);
using var window = new Window("Toybox", 64, 64, offscreen: true);
using var easel = new FrameRenderer(window.GL);

var book = new StringBuilder("""
    # The toy shop

    Every toy is one call and can stand in any scene: `Add(Toy.FireEngine(), at: new(3, 0, 1))`. What stands in brackets may be left out.
    Below each call stands how wide, high and deep the toy is at full size.
    `dotnet run -c Release --project tools/ToyBook` draws this page anew.


    """);
foreach (string shelf in Directory.GetFiles("src/toys/Shelves", "*.cs").Order())
{
    var cells = new List<string>();
    foreach (Match found in Regex.Matches(File.ReadAllText(shelf), @"public static Toy (\w+)\(([^)]*)\)"))
    {
        string name = found.Groups[1].Value;
        var call = typeof(Toy).GetMethod(name, BindingFlags.Public | BindingFlags.Static)!;
        var options = call.GetParameters();
        if (options.All(option => option.IsOptional || option.IsDefined(typeof(ParamArrayAttribute))))
        {
            object?[] usual = [.. options.Select(option =>
                option.IsOptional ? option.DefaultValue : Array.CreateInstance(option.ParameterType.GetElementType()!, 0))];
            string words = string.Join(", ", options.Select(option => $"[{option.Name}]"));
            cells.Add(Draw((Toy)call.Invoke(null, usual)!, name, $"Toy.{name}({words})"));
        }
        else if (name == nameof(Toy.Animal))
            cells.AddRange(Species.Names.Select(kind => Draw(Toy.Animal(kind), "Animal-" + kind, $"Toy.Animal(\"{kind}\")")));
        else if (name == nameof(Toy.Person))
            foreach (var appearance in Characters.All) cells.Add(Draw(Toy.Person(appearance), "Person-" + appearance.Name,
                $"Toy.Person({nameof(Characters)}.{appearance.Name})"));
    }
    if (cells.Count == 0) continue;
    book.AppendLine($"## {Path.GetFileNameWithoutExtension(shelf)}\n");
    book.AppendLine(string.Concat(Enumerable.Repeat("| ", Columns)) + "|");
    book.AppendLine(string.Concat(Enumerable.Repeat("|---", Columns)) + "|");
    foreach (var row in cells.Chunk(Columns)) book.AppendLine("| " + string.Join(" | ", row) + " |");
    book.AppendLine();
}
File.WriteAllText("docs/toys.md", book.ToString().TrimEnd() + "\n");

string Draw(Toy toy, string file, string call)
{
    World.Start();
    Scenes.Open(new Page(toy));
    World.Run(.5f);
    file = $"toys/{file.Replace(' ', '-')}.jpg";
    using var bitmap = ImageFile.Read(window.GL, easel.Render(Quality.High), Camera.Main!);
    ImageFile.Save(bitmap, "docs/" + file);
    var size = toy.Bounds.Max - toy.Bounds.Min;
    return $"![]({file})<br>`{call}`<br>{size.X:0.#} × {size.Y:0.#} × {size.Z:0.#}";
}
