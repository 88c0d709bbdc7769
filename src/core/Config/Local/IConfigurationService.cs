using Quillmark.Collections;

namespace Quillmark.Configuration.Local;

/// <summary>What was settled when the app was packaged.</summary>
public interface IConfigurationService : IReadOnlyDataStore
{
    string BundleId { get; }

    string AppStore { get; }

    string Version { get; }

    string BuildNumber { get; }

    string DeploymentTarget { get; }
}
