using System.Runtime.CompilerServices;

/// <summary>Gives the test process a temporary data folder, so that tests never touch the saved data of the app.</summary>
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
