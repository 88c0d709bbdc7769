using System.Runtime.CompilerServices;

/// <summary>Sets a temporary data folder for the test process, so that tests never change the saved data of the app.</summary>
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
