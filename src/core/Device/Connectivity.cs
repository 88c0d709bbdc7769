using System.Net.NetworkInformation;

namespace Quillmark.Device;

/// <summary>Whether there is a way to the internet.</summary>
public static class Connectivity
{
    // Looking takes a while, and callers ask once a frame.
    const long CheckInterval = 1000;

    static long lastCheck = -CheckInterval;
    static ConnectionType lastConnection;

    static Connectivity() => World.Ended += () => Override = null;

    /// <summary>What is answered in place of the truth, to try things out.</summary>
    public static ConnectionType? Override { get; set; }

    public static ConnectionType Kind
    {
        get
        {
            if (Override is { } given) return given;
            if (Environment.TickCount64 - lastCheck < CheckInterval) return lastConnection;
            lastCheck = Environment.TickCount64;
            return lastConnection = DetectConnection();
        }
    }

    public static bool IsReachable => Kind != ConnectionType.None;

    static ConnectionType DetectConnection()
    {
        var kind = ConnectionType.None;
        try
        {
            foreach (var way in NetworkInterface.GetAllNetworkInterfaces())
            {
                if (way.OperationalStatus is not (OperationalStatus.Up or OperationalStatus.Unknown)) continue;
                if (way.NetworkInterfaceType is NetworkInterfaceType.Loopback) continue;
                if (way.NetworkInterfaceType is not (NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2))
                    return ConnectionType.Local;
                kind = ConnectionType.Mobile;
            }
            return kind;
        }
        catch (NetworkInformationException)
        {
            // Who cannot look must try.
            return ConnectionType.Local;
        }
    }
}
