using Quillmark.Collections;

namespace Quillmark.Configuration.Local;

/// <summary>Configuration values that were set when the app was packaged.</summary>
public interface IConfigurationService : IReadOnlyDataStore
{
    string BundleId { get; }

    string AppStore { get; }

    string Version { get; }

    string BuildNumber { get; }

    string DeploymentTarget { get; }
}
