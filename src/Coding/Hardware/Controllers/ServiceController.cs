using Kivo.Logger;
using KivoDeviceSDK;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>
/// Base of the controllers, each of which hands the commands of blocks to one kind of device. A block goes on when the
/// hub reports its command done, and just so when the hub refuses it or never gets it.
/// </summary>
public abstract class ServiceController<TController, TService>(string failure) : IManager
    where TController : ServiceController<TController, TService>
    where TService : class, IKivoService
{
    protected static readonly ILog Logger = LogManager.GetLogger<TController>();

    private static readonly ClassWide<TController> Registered = new();

    public static TController Instance => Registered.Value;

    public virtual IReadOnlyList<Type> DependencyTypes { get; } = [typeof(BluetoothDeviceManager)];

    public virtual void Initialize(IManagerBundle bundle)
    {
        Registered.Value = (TController)this;
        Logger.Debug("Instantiating " + typeof(TController).Name);
    }

    public void TearDown()
    {
    }

    /// <param name="service">A device of another kind counts as none: the block completes at once.</param>
    protected void Send(KivoServiceCommand? command, IKivoService? service, CompletionActionFactory completionActionFun)
    {
        if (service is not TService device || command is null)
        {
            Logger.Verbose(failure);
            completionActionFun(static () => { })();
            return;
        }

        Prepare(command, device);
        var complete = completionActionFun(() => Cancel(command, device));
        LastingSetUps.SendCommand(device, command, _ =>
        {
            Logger.Debug("Command complete: " + command.GetType().Name);
            complete();
        });
    }

    protected virtual void Prepare(KivoServiceCommand command, TService device)
    {
    }

    /// <summary>Ends what the command has begun.</summary>
    protected abstract void Cancel(KivoServiceCommand command, TService device);
}
