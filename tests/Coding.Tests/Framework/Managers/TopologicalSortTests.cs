/*
 * Checks the sort that puts items after those they depend on, matching each declared dependency
 * type to an item of exactly that class. The small Item classes take their dependencies in the
 * constructor, so each test spells out its graph in one line.
 */
using Modules.Common.Manager;

namespace Coding.Tests.Framework.Managers;

public class TopologicalSortTests
{
    [Fact]
    public void Items_follow_what_they_depend_on()
    {
        Item a = new A(), b = new B(typeof(C)), c = new C(typeof(A)), independent = new D();

        // Items are visited in input order, each after its needs: b leads to c and c to a, so a,
        // c, b follow the independent item.
        Assert.Equal([independent, a, c, b], TopologicalSort.Sort([independent, b, a, c]));
    }

    [Fact]
    public void A_circle_names_the_first_item_met_twice()
    {
        // The walk goes D, B, C and back to B. D leads into the circle but is not part of it, so B
        // is named.
        var error = Assert.Throws<CycleDependencyException>(
            () => TopologicalSort.Sort<Item>([new D(typeof(B)), new B(typeof(C)), new C(typeof(B))]));

        Assert.Equal("Cycle dependency found in : " + typeof(B).FullName, error.Message);
    }

    [Fact]
    public void Only_an_item_of_exactly_the_declared_class_will_do() =>
        Assert.Throws<InvalidOperationException>(() => TopologicalSort.Sort<Item>([new A(typeof(Item)), new B()]));

    private class Item(params Type[] dependencies) : ITopologicalSortable
    {
        public IReadOnlyList<Type>? DependencyTypes { get; } = dependencies.Length == 0 ? null : dependencies;
    }

    private sealed class A(params Type[] dependencies) : Item(dependencies);

    private sealed class B(params Type[] dependencies) : Item(dependencies);

    private sealed class C(params Type[] dependencies) : Item(dependencies);

    private sealed class D(params Type[] dependencies) : Item(dependencies);
}
