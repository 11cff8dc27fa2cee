/*
 * Tells the engine how to build the services' scene, templates and settings in code, keyed by the
 * names under which they are looked up. List returns the whole table. Building the scene loads the
 * root template, which BuildRoot fills with the components that live on one object, so the scene
 * relies on the template entry of the same table.
 */
using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Native;
using Kivo.Core.UI;
using Kivo.Core.UI.Cadrelo;
using Kivo.Gallery;
using Kivo.Social;
using Pivra;

namespace Kivo;

public static class ServicesBlueprints
{
    /// <summary>Loading this scene is the one way in which the services come into being.</summary>
    public const string Scene = "KivoIntegrationHandlerScene";

    public const string RootTemplate = "Kivo/KivoRoot";

    /// <summary>
    /// Scenes and templates are listed as methods and run only when something is built from them,
    /// but the assets are objects made here, so a second call to List yields a second set of
    /// settings. The two product registration windows share one generic builder and differ in
    /// window and model type.
    /// </summary>
    internal static Blueprints List() => new()
    {
        Scenes =
        {
            [Scene] = BuildScene,
        },
        Templates =
        {
            [RootTemplate] = BuildRoot,
            [UiPrefabs.Shipped.uiManager] = UIManagerTemplate.Build,
            [UiPrefabs.Shipped.parentalGateWindow] = ParentalGateTemplate.Build,
            [UiPrefabs.Shipped.parentalGatePage] = ParentalGateTemplate.BuildPage,
            [UiPrefabs.Shipped.loginWindow] = LoginWindowTemplate.Build,
            [UiPrefabs.Shipped.settingsWindow] = SettingsWindowTemplate.Build,
            [UiPrefabs.Shipped.productRegistrationWindow] = ProductRegistrationTemplate.Build<ProductRegistrationWindow, ProductValidationModel>,
            [UiPrefabs.Shipped.productRegistrationWindowChina] = ProductRegistrationTemplate.Build<ProductRegistrationWindowChina, ProductInfoModel>,
            [UiPrefabs.Shipped.cadrelo] = CadreloTemplate.Build,
            [UiPrefabs.Shipped.startButton] = StartButtonTemplate.Build,
            [UiPrefabs.Shipped.alertPopup] = DialogTemplates.BuildAlert,
            [UiPrefabs.Shipped.dialogPanel] = DialogTemplates.BuildQuestion,
        },
        Assets =
        {
            [SettingsPath<KivoFixedSettingsInstaller>()] = new KivoFixedSettingsInstaller(),
            [SettingsPath<GalleryTags>()] = new GalleryTags(),
            [SettingsPath<CoreConfiguration>()] = new CoreConfiguration(),
            [SettingsPath<ServicesConfiguration>()] = new ServicesConfiguration(),
            [SettingsPath<UiConfiguration>()] = new UiConfiguration(),
        },
    };

    /// <summary>
    /// The key is the folder plus the bare type name, so GalleryTags ends in "/GalleryTags".
    /// Renaming a settings class therefore moves its asset, and two classes of one name would share
    /// a key even in different namespaces.
    /// </summary>
    private static string SettingsPath<T>() => $"{ResourcesManager.Folder}/{typeof(T).Name}";

    private static void BuildScene(World world)
    {
        var facade = world.CreateObject(nameof(KivoIntegrationHandler));
        facade.AddComponent<KivoIntegrationInitializer>(made => made.KivoSceneContextTemplate = world.Resources.Load<Template>(RootTemplate)!);
        facade.AddComponent<KivoIntegrationHandler>();
    }

    /// <summary>
    /// Both native bridges are added whatever the platform is; nothing here chooses between them.
    /// </summary>
    private static void BuildRoot(EngineObject root)
    {
        root.AddComponent<ThreadDispatcher>();
        root.AddComponent<NativeBridgeAndroid>();
        root.AddComponent<NativeBridgeIOS>();
        root.AddComponent<KivoRoot>();
        root.AddComponent<ControllerNavigation>();
    }
}
