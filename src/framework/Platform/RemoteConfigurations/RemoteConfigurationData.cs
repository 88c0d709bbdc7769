namespace Mobbi.RemoteConfigurations;

/// <summary>Default values of the remote configuration.</summary>
public static class RemoteConfigurationData
{
    public static readonly RemoteConfigurationItem[] DefaultData = [new("enable_onboarding_video_bool", data: true)];
}
