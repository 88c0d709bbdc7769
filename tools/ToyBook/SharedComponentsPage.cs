using System.Text;

namespace Toybox.ToyBook;

/// <summary>
/// Generates docs/shared.md from the doc comments of reusable types and methods:
/// <c>/// &lt;example section="Food" seen="FoodFun/Park"&gt;usage&lt;/example&gt;</c>
/// </summary>
static class SharedComponentsPage
{
    // Sections of docs/shared.md in the order of the page, each with search words for the reader.
    static readonly (string Name, string SearchWords)[] sections =
    [
        ("Characters", "people, animals, guests, tasks, queues, divers, fishing, photos, snoring"),
        ("Thought bubbles", "thought bubbles, speech bubbles, dreams"),
        ("Touch reactions", "doors, windows, props, food, flower pots, parasols"),
        ("Food", "eating, cooking, bites"),
        ("Building", "bricks, towers, vacuum cleaner, number bricks"),
        ("Games", "card games, pairs, bingo, mazes, stickers"),
        ("Vehicles and rides", "wheels, slides, rocking horses, rockets, countdown, roads"),
        ("Washing and doctor", "water, soap foam, hoses, watering cans, patients, waiting rooms"),
        ("Lamps and music", "disco balls, projectors, radios, ceiling lamps"),
        ("Scenery and effects", "scrolling, parallax, fires, rainbows, stars, mud, curtains, planes, bubbles"),
        ("Rewards", "stars, confetti, fireworks"),
        ("Any scene", "sounds, numbers, portraits, canvases, physics, renderers, colliders"),
    ];

    public static void WritePage()
    {
        var entries = ReadEntries();
        var page = new StringBuilder("""
            # Shared components

            Game mechanisms that any play set can use. Look here before you write a new one. For models, see the [toy catalogue](toys.md).

            Each name links to its source file. If the compiler does not find a type, import the namespace of this file.

            | section | contents |
            |---|---|

            """);
        AppendContents(page);
        AppendSections(page, entries);
        page.AppendLine($"""

            ## Add a component to this page

            Move code that a second play set needs to `src/framework` or `src/toys`. Then add a line to its doc comment:

            ```csharp
            /// <example section="{sections[0].Name}" seen="Farm/Bath">`code that shows the usage`</example>
            ```

            To regenerate this page, run `dotnet run -c Release --project tools/ToyBook shared`.
            """);
        File.WriteAllText("docs/shared.md", page.ToString().ReplaceLineEndings("\n"));
    }

    static ILookup<string, PageEntry> ReadEntries()
    {
        var entries = Directory.GetFiles("src", "*.cs", SearchOption.AllDirectories).Order().SelectMany(ExampleReader.Read)
            .ToLookup(static entry => entry.Section);
        if (entries.FirstOrDefault(group => !sections.Any(section => section.Name == group.Key)) is { } unknown)
            throw new FormatException($"The page has no section \"{unknown.Key}\".");
        return entries;
    }

    static void AppendContents(StringBuilder page)
    {
        foreach (var (name, searchWords) in sections)
            page.AppendLine($"| [{name}](#{name.ToLowerInvariant().Replace(' ', '-')}) | {searchWords} |");
    }

    static void AppendSections(StringBuilder page, ILookup<string, PageEntry> entries)
    {
        foreach (var (name, _) in sections)
        {
            page.AppendLine($"\n## {name}\n\n| type or method | purpose | usage | example |\n|---|---|---|---|");
            foreach (var entry in entries[name].OrderBy(static entry => entry.Name))
                page.AppendLine($"| [`{entry.Name}`](../{entry.File}) | {entry.Purpose} | {entry.Usage} | {entry.Scene} |");
        }
    }
}
