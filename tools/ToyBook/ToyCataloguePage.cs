using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;

namespace Toybox.ToyBook;

/// <summary>Writes the catalogue of all toys, docs/toys.md, with a table for each section.</summary>
sealed class ToyCataloguePage(ToyPictures pictures)
{
    const int Columns = 4;

    readonly List<string> links = [];
    readonly StringBuilder catalogue = new();

    public void Write()
    {
        // Each section of the catalogue is a folder of source files or a single source file.
        foreach (string shelf in Directory.GetFileSystemEntries("src/toys/Shelves").Order())
        {
            string[] files = Directory.Exists(shelf) ? [.. Directory.GetFiles(shelf, "*.cs").Order()] : [shelf];
            string[] cells = [.. files.SelectMany(FindToyMethods).SelectMany(CreateCells)];
            if (cells.Length > 0) AppendSection(Path.GetFileNameWithoutExtension(shelf), cells);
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
    }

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

    // Returns a cell with the model that a factory method creates by default. For animals and persons, returns a cell for each of them.
    IEnumerable<string> CreateCells(MethodInfo method) => method.Name switch
    {
        nameof(Toy.Animal) =>
            AnimalCatalogue.Names.Select(kind => CreateCell(Toy.Animal(kind), "Animal-" + kind, $"Toy.Animal(\"{kind}\")")),
        nameof(Toy.Person) => Characters.All.Select(appearance =>
            CreateCell(Toy.Person(appearance), "Person-" + appearance.Name, $"Toy.Person({nameof(Characters)}.{appearance.Name})")),
        _ => CreateDefaultToy(method) is { } toy ? [CreateCell(toy, method.Name, DescribeCall(method))] : [],
    };

    // Calls a factory method without arguments. Returns null if the method requires any.
    static Toy? CreateDefaultToy(MethodInfo method)
    {
        var parameters = method.GetParameters();
        if (!parameters.All(static parameter => parameter.IsOptional || parameter.IsDefined(typeof(ParamArrayAttribute)))) return null;
        object?[] defaults = [.. parameters.Select(static parameter => parameter.IsOptional
            ? parameter.DefaultValue
            : Array.CreateInstance(parameter.ParameterType.GetElementType()!, 0))];
        return (Toy)method.Invoke(null, defaults)!;
    }

    static string DescribeCall(MethodInfo method) =>
        $"Toy.{method.Name}({string.Join(", ", method.GetParameters().Select(static parameter => $"[{parameter.Name}]"))})";

    string CreateCell(Toy toy, string name, string call)
    {
        var size = toy.Bounds.Max - toy.Bounds.Min;
        return $"![]({pictures.Save(toy, name)})<br>`{call}`<br>{size.X:0.#} × {size.Y:0.#} × {size.Z:0.#}";
    }
}
