/*
 * Adds nothing to SceneInfo, and so carries just the time.
 */
namespace Halix;

public sealed class StartSceneInfo : SceneInfo;
