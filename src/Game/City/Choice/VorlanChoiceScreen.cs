namespace Figwick.City;

/// <summary>Lets the player choose which hero walks the city from now on.</summary>
public sealed class VorlanChoiceScreen : ChoiceScreen
{
    public void OnHandleChooseDovrel() => Choose(CityCharacterType.Dovrel);
    public void OnHandleChoosePelmot() => Choose(CityCharacterType.Pelmot);
    public void OnHandleChooseVessin() => Choose(CityCharacterType.Vessin);
    public void OnHandleChooseKolvira() => Choose(CityCharacterType.Kolvira);
    public void OnHandleChooseTarnex() => Choose(CityCharacterType.Tarnex);

    void Choose(CityCharacterType hero)
    {
        CityController.instance!.cityCharacter.SwitchToCharacter(hero);
        Close();
    }
}
