using Quillmark.Collections;

namespace Quillmark.Configuration.Local;

/// <summary>Build-time configuration values, packaged with the app.</summary>
public interface IConfigurationService : IReadOnlyDataStore
{
    string BundleId { get; }

    string AppStore { get; }

    string Version { get; }

    string BuildNumber { get; }

    string DeploymentTarget { get; }
}
