using Quillmark.Device;

namespace Quillmark.Core;

/// <summary>Knows the text by which the support tells one installation from another.</summary>
public sealed class SupportIdentifierService : Singleton<SupportIdentifierService>
{
    const string FileName = "uuid.txt";

    static string identifier = "";

    static SupportIdentifierService() => World.Ended += () => identifier = "";

    /// <summary>Empty until it is known.</summary>
    public static string GetUUID() => identifier;

    /// <summary>Takes a new identifier and shares it with our other apps.</summary>
    public static void SetUUID(string uuid)
    {
        identifier = uuid;
        SupportIdentifierController.SetUUID(uuid);
        Log.Info($"[SupportIdentifierService::SetUUID] Saving new Support Identifier {uuid}.");
        Log.Info("[SupportIdentifierService::SetUUID] Calling SharedFile service: setUUID");
        SharedFiles.SetUUID(FileName, uuid);
        Log.Info("[SupportIdentifierService::SetUUID] Calling SharedFile service: setUUID operation done");
    }

    public static void ClearUUID() => SetUUID("");

    protected override void OnStarted() => SharedFiles.Retrieve(FileName, HandleDataRetrieved);

    internal static void HandleDataRetrieved(string data)
    {
        if (data.Length > 0) SetUUID(data);
    }
}
