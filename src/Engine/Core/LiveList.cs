namespace Figwick.Engine;

/// <summary>
/// All components of one kind, in the order in which they came. What is destroyed leaves at the end of a frame, so a
/// walk by index is safe while components come and go. Walkers skip the inactive ones themselves.
/// </summary>
sealed class LiveList<T> : ILiveList where T : Component
{
    T[] _items = new T[16];

    public int Count { get; private set; }
    public T this[int index] => _items[index];

    public void Add(T item)
    {
        if (Count == _items.Length) Array.Resize(ref _items, Count * 2);
        _items[Count++] = item;
    }

    void ILiveList.DropGone()
    {
        int kept = 0;
        for (int i = 0; i < Count; i++)
            if (!_items[i].IsGone)
                _items[kept++] = _items[i];
        Array.Clear(_items, kept, Count - kept);
        Count = kept;
    }
}

interface ILiveList
{
    void DropGone();
}
