using System.Net.NetworkInformation;

namespace Quillmark.Device;

/// <summary>Tells whether the device is online, and over which type of connection.</summary>
public static class Connectivity
{
    // Time for which the detected connection type is cached, in milliseconds. Detecting the connection is slow, and callers ask every
    // frame.
    const long CheckInterval = 1000;

    static long lastCheck = -CheckInterval;
    static ConnectionType lastConnection;

    static Connectivity() => World.Ended += () => SimulatedConnection = null;

    /// <summary>Overrides the detected connection type in tests. Null by default.</summary>
    public static ConnectionType? SimulatedConnection { get; set; }

    /// <summary>Type of the device's current internet connection.</summary>
    public static ConnectionType CurrentConnection
    {
        get
        {
            if (SimulatedConnection is { } simulated) return simulated;
            if (Environment.TickCount64 - lastCheck < CheckInterval) return lastConnection;
            lastCheck = Environment.TickCount64;
            lastConnection = DetectConnection();
            return lastConnection;
        }
    }

    public static bool IsConnected => CurrentConnection != ConnectionType.None;

    static ConnectionType DetectConnection()
    {
        var kind = ConnectionType.None;
        try
        {
            foreach (var network in NetworkInterface.GetAllNetworkInterfaces())
            {
                if (network.OperationalStatus is not (OperationalStatus.Up or OperationalStatus.Unknown)) continue;
                if (network.NetworkInterfaceType is NetworkInterfaceType.Loopback) continue;
                bool isMobile = network.NetworkInterfaceType is NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2;
                if (!isMobile) return ConnectionType.Local;
                kind = ConnectionType.Mobile;
            }
            return kind;
        }
        catch (NetworkInformationException)
        {
            // If the connection type is unknown, callers should try to connect.
            return ConnectionType.Local;
        }
    }
}
