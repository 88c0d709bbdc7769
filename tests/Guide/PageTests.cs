namespace Toybox.Guide.Tests;

/// <summary>
/// Tests for the documentation: links must have a valid target, and code examples must only use names that exist in the source code.
/// </summary>
public sealed class PageTests
{
    [Fact]
    public void Links_lead_to_existing_files_and_headings() => AssertEmpty(
        from page in GuidePage.All
        from link in page.FindBrokenLinks()
        select $"{page.Name}: {link}");

    [Fact]
    public void Files_and_folders_in_code_exist() => AssertEmpty(
        from page in GuidePage.All
        from path in page.SourcePaths
        where !IsInventedExample(path) && !Path.Exists(Path.Combine(GuidePage.Root, path))
        select $"{page.Name}: {path}");

    [Fact]
    public void Types_and_members_in_code_exist()
    {
        var source = new SourceNames(GuidePage.Root);
        AssertEmpty(
            from page in GuidePage.All
            let declared = page.DeclaredNames.ToHashSet()
            from code in page.CodeExamples
            from name in source.FindUnknownNames(code)
            where !declared.Contains(name.Split('.')[0]) && !IsInventedExample(name)
            select $"{page.Name}: {name}");
    }

    // Whether a path or a name belongs to the play set that the reader creates in the tutorial.
    static bool IsInventedExample(string name) =>
        name.Contains("/Pond/", StringComparison.Ordinal) || name.EndsWith(".Pond", StringComparison.Ordinal);

    static void AssertEmpty(IEnumerable<string> faults)
    {
        string message = string.Join('\n', faults.Distinct());
        Assert.True(message == "", message);
    }
}
