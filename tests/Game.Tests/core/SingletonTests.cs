using Engine;
using Karvex.Misc;

namespace Karvex.Tests;

public class SingletonTests
{
    private sealed class Store : Singleton<Store>
    {
        public int count;

        private Store() { }
    }

    private sealed class Open : Singleton<Open>;

    [Fact]
    public void A_singleton_keeps_its_instance_until_it_is_destroyed()
    {
        Store.Instance.count = 3;
        Assert.Equal(3, Store.Instance.count);

        Store.Destroy();
        Assert.Equal(0, Store.Instance.count);
    }

    [Fact]
    public void A_new_world_creates_new_singletons()
    {
        _ = new World();
        Store.Instance.count = 3;
        _ = new World();
        Assert.Equal(0, Store.Instance.count);
    }

    [Fact]
    public void Using_a_singleton_with_a_public_constructor_always_throws()
    {
        for (var i = 0; i < 2; i++)
        {
            var failure = Assert.Throws<InvalidOperationException>(() => Open.Instance);
            Assert.StartsWith("Open has at least one accesible ctor", failure.Message);
        }
    }
}
