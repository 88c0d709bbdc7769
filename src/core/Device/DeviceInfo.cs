using System.Runtime.InteropServices;

namespace Quillmark.Device;

/// <summary>Information about the device that the app runs on.</summary>
public static class DeviceInfo
{
    public static string OperatingSystem => RuntimeInformation.OSDescription;

    public static string Model => $"{RuntimeInformation.OSArchitecture} computer";

    public static string Name => Environment.MachineName;

    public static long MemoryMegabytes => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20;
}
