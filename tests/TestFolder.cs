using System.Runtime.CompilerServices;

/// <summary>Tests write to a folder of their own, never to what somebody has stored while playing.</summary>
static class TestFolder
{
    [ModuleInitializer]
    internal static void Create()
    {
        var folder = Directory.CreateTempSubdirectory("toybox-");
        Environment.SetEnvironmentVariable(Files.FolderVariable, folder.FullName);
        AppDomain.CurrentDomain.ProcessExit += (_, _) => folder.Delete(recursive: true);
    }
}
