using System.Net.NetworkInformation;

namespace Quillmark.Device;

/// <summary>Whether there is a way to the internet.</summary>
public static class Network
{
    // Looking takes a while, and callers ask once a frame.
    const long LookEvery = 1000;

    static long lookedAt = -LookEvery;
    static NetworkKind seen;

    static Network() => World.Ended += () => Fixed = null;

    /// <summary>What is answered in place of the truth, to try things out.</summary>
    public static NetworkKind? Fixed { get; set; }

    public static NetworkKind Kind
    {
        get
        {
            if (Fixed is { } given) return given;
            if (Environment.TickCount64 - lookedAt < LookEvery) return seen;
            lookedAt = Environment.TickCount64;
            return seen = Look();
        }
    }

    public static bool IsReachable => Kind != NetworkKind.None;

    static NetworkKind Look()
    {
        var kind = NetworkKind.None;
        try
        {
            foreach (var way in NetworkInterface.GetAllNetworkInterfaces())
            {
                if (way.OperationalStatus is not (OperationalStatus.Up or OperationalStatus.Unknown)) continue;
                if (way.NetworkInterfaceType is NetworkInterfaceType.Loopback) continue;
                if (way.NetworkInterfaceType is not (NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2)) return NetworkKind.Local;
                kind = NetworkKind.Mobile;
            }
            return kind;
        }
        catch (NetworkInformationException)
        {
            // Who cannot look must try.
            return NetworkKind.Local;
        }
    }
}
