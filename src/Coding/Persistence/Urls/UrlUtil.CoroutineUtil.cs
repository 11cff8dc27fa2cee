using Modules.Common.Manager;
using Pivra;

namespace Programming;

public static partial class UrlUtil
{
    /// <summary>Runs the routines of classes that have no object of their own.</summary>
    public sealed class CoroutineUtil : Component, IManager
    {
        private static readonly ClassWide<CoroutineUtil> Registered = new();

        public static CoroutineUtil Instance => Registered.Value;

        public IReadOnlyList<Type> DependencyTypes { get; } = [];

        public void Initialize(IManagerBundle bundle) => Registered.Value = this;

        public void TearDown()
        {
        }
    }
}
