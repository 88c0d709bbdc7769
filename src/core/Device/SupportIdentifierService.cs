using Quillmark.Device;

namespace Quillmark.Core;

/// <summary>Provides the support identifier: a UUID by which customer support recognises this installation of the app.</summary>
public sealed class SupportIdentifierService : Singleton<SupportIdentifierService>
{
    const string FileName = "uuid.txt";

    static string identifier = "";

    static SupportIdentifierService() => World.Ended += () => identifier = "";

    /// <summary>Returns the support identifier, or an empty string if it has not been loaded yet.</summary>
    public static string GetUUID() => identifier;

    /// <summary>Sets the support identifier and saves it to a file that the publisher's other apps can read.</summary>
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
