namespace Figwick.City;

/// <summary>The hotel's offer, with its price, in the colours of day or night.</summary>
public sealed class HotelCityDialogBox : CityDialogBox
{
    public SpriteRenderer backingSprite;
    public Label headerTextMesh;
    public Color headerDayColor, headerNightColor, descriptionDayColor, descriptionNightColor;

    public override void ShowDialogBox(Action? confirmed, Action? firstPageConfirmed, bool allowedToConfirm, Action? confirmDenied)
    {
        base.ShowDialogBox(confirmed, firstPageConfirmed, allowedToConfirm, confirmDenied);
        UpdateDialogBox();
    }

    void UpdateDialogBox()
    {
        bool isDay = Communicator.IsDay;
        backingSprite.SpriteName = isDay ? "menu_hotel_day" : "menu_hotel_night";
        headerTextMesh.Color = isDay ? headerDayColor : headerNightColor;
        mainMessageText?.Color = isDay ? descriptionDayColor : descriptionNightColor;
        confirmBtnMessageText?.Text = $"{GameManager.instance.gameSettings.hotelCost}";
    }
}
